/*
 * Shows admins the league's free places and groups, and settles players' requests to change mode.
 * The same capacity figures feed the capacity list and the test of whether a request can be
 * accepted. A request is decided once: accept and reject both go through pendingRequest, and both
 * move it out of 'pending'. Accepting also takes the player out of their group and replaces their
 * enrollment.
 */
import type { AdminLeagueCapacity, LeagueGroupsOverview, ModeChangeRequest } from '@/api-client';

import type { Api, Call } from '../../core/api';
import { Refusal } from '../../core/errors';
import { inOrder } from '../../core/lists';
import type { ModeChangeRow } from '../../data/leagueEnrollment';
import type { CategoryRow } from '../../data/reference';
import type { Db } from '../../db';
import { SEASON } from '../../ids';
import { formsGroups, freePlacesIn, leaveLeagueGroup, paidModeOf } from '../../rules/league';
import { leagueGroupView } from '../../views/leagueGroups';
import { fullName } from '../../views/names';

function capacityView({ id, name }: CategoryRow): AdminLeagueCapacity {
  return { ...freePlacesIn(id), category_id: id, category_name: name };
}

function modeChangeView(db: Db, request: ModeChangeRow): ModeChangeRequest {
  const player = db.players.get(request.player_id);
  const category = db.categories.find(player.category_id);
  // A player whose category is not found has no capacity, and the Boolean below turns that into
  // false, as it does a count of 0. Such a request cannot be accepted.
  const capacity = category && capacityView(category);
  return {
    ...request,
    player_name: fullName(player),
    capacity,
    requested_mode_available: Boolean(capacity?.modes?.[request.requested_mode]),
  };
}

/**
 * Both decisions start here, so a repeated click gets a 409 instead of enrolling the player again
 * or overturning the first answer.
 */
function pendingRequest({ db, id }: Call): ModeChangeRow {
  const request = db.modeChanges.get(id());
  if (request.status !== 'pending') throw new Refusal(409, 'Aquesta sol·licitud ja està resolta.');
  return request;
}

export function adminLeagueEnrollmentRoutes(api: Api) {
  api.get('/admin/league/capacity', ({ db }) => ({
    data: inOrder(db.categories.where((category) => category.birth_year_from !== null)).map(
      capacityView,
    ),
  }));

  // Unassigned players are those with no membership row in any group, narrowed to the ones whose
  // paid mode forms groups. The others are not waiting for a place in one.
  api.get('/admin/league/groups', ({ db }): LeagueGroupsOverview => ({
    season: db.seasons.find(SEASON.current)?.name,
    groups: db.leagueGroups.all().map((group) => leagueGroupView(db, group)),
    unassigned: db.players
      .where(({ id }) => !db.leagueGroupMembers.has({ player_id: id }))
      .map((player) => ({
        player_id: player.id,
        player_name: fullName(player),
        mode: paidModeOf(db, player.id),
      }))
      .filter(({ mode }) => formsGroups(mode)),
  }));

  api.get('/admin/league/mode-change', ({ db }) => ({
    data: db.modeChanges.all().map((request) => modeChangeView(db, request)),
  }));

  api.post('/admin/league/mode-change/:id/accept', (call) => {
    const { db, body } = call;
    const request = pendingRequest(call);
    const { player_id, requested_mode } = request;
    // Availability is worked out again at this moment, because the list the admin is looking at
    // may be out of date.
    if (!modeChangeView(db, request).requested_mode_available) {
      throw new Refusal(409, 'En aquesta modalitat ja no hi queda lloc.');
    }
    // The old group and all earlier enrollments go before the new one is inserted, so the player
    // ends with a single enrollment, in the requested mode. No new group is chosen here.
    leaveLeagueGroup(db, player_id);
    db.leagueEnrollments.removeWhere({ player_id });
    db.leagueEnrollments.insert({ player_id, mode: requested_mode });
    db.modeChanges.update(request.id, {
      status: 'accepted',
      decision_note: body.optionalText('note'),
    });
  });

  api.post('/admin/league/mode-change/:id/reject', (call) => {
    const { id } = pendingRequest(call);
    const decision_note = call.body.optionalText('note');
    // The note is optional when accepting but needed here; null and empty text both fail. The
    // request stays pending after this refusal.
    if (!decision_note) throw new Refusal(422, 'Cal un motiu per rebutjar la sol·licitud.');
    call.db.modeChanges.update(id, { status: 'rejected', decision_note });
  });
}
