/*
 * Answers the league enrolment calls: free places, forming, joining and leaving a group, and
 * asking for a change of mode. The routes that add a member go through ungroupedChild, which
 * checks the paid mode and that the child is in no group yet, so they give a player at most one
 * membership row. standingOf relies on that when it takes the first row. Mode changes go a
 * separate way: they are stored as pending requests and leave the paid mode as it is.
 */
import type { FamilyGroupRow, LeagueCapacity, LeagueGroup, PlayerModeChanges } from '@/api-client';

import type { Api, Call } from '../core/api';
import { timestampOf } from '../core/clock';
import { Refusal } from '../core/errors';
import type { Db } from '../db';
import { childrenOf, ownChild } from '../rules/access';
import {
  formsGroups,
  freePlacesIn,
  GROUP_SIZES,
  LEAGUE_MODES,
  leaveLeagueGroup,
  paidModeOf,
} from '../rules/league';
import { leagueGroupView } from '../views/leagueGroups';
import { fullName } from '../views/names';

function standingOf(db: Db, player_id: number): LeagueGroup {
  const paid_mode = paidModeOf(db, player_id);
  // A player with no membership gives an undefined id here, which is why the view is built only
  // behind a check on group.
  const group = db.leagueGroups.find(db.leagueGroupMembers.first({ player_id })?.group_id);
  return {
    paid_mode,
    can_form_group: formsGroups(paid_mode),
    group: group && leagueGroupView(db, group, player_id),
  };
}

/** The child that the body names, who must be free to enter a group. */
function ungroupedChild({ db, user, body }: Call) {
  const child = ownChild(db, user, body.int('player_id'));
  // The mode goes back with the child because both callers need it: a new group stores it, and
  // joining compares it with the group's.
  const mode = paidModeOf(db, child.id);
  if (!formsGroups(mode)) throw new Refusal(422, 'Aquesta inscripció no permet formar grup.');
  if (db.leagueGroupMembers.has({ player_id: child.id })) {
    throw new Refusal(409, 'Aquest jugador ja és en un grup.');
  }
  return { child, mode };
}

function addMember(db: Db, group_id: number, player_id: number): void {
  db.leagueGroupMembers.insert({ group_id, player_id, joined_at: timestampOf(db.clock.today()) });
}

/** Six characters that look drawn by lot, and differ for each group. */
function joinCodeOf(groupId: number): string {
  // Ids step 7,654,321 apart, so no two give the same number. Id 1 gives 1,507,654,321, which is
  // OXM9IP in base 36. The sum stays below 36^6 = 2,176,782,336, the limit for six characters, up
  // to id 88.
  return (1_500_000_000 + groupId * 7_654_321).toString(36).toUpperCase();
}

export function leagueEnrollmentRoutes(api: Api) {
  api.get('/league/capacity', ({ db, user, query }): { data: LeagueCapacity } => {
    const category = db.categories.find(ownChild(db, user, query.int('player_id')).category_id);
    if (!category) return { data: { known: false } };
    return {
      data: {
        known: true,
        category_name: category.name,
        category_is_female: category.is_female,
        teams: 4,
        max_field: 10,
        max_goalkeepers: 2,
        ...freePlacesIn(category.id),
      },
    };
  });

  api.get('/league/groups/mine', ({ db, user, query }): LeagueGroup => ({
    ...standingOf(db, ownChild(db, user, query.int('player_id')).id),
    sizes: GROUP_SIZES,
  }));

  api.get('/league/groups/family', ({ db, user }): { data: FamilyGroupRow[] } => ({
    data: childrenOf(db, user).map((child) => ({
      ...standingOf(db, child.id),
      player_id: child.id,
      player_name: fullName(child),
    })),
  }));

  api.post('/league/groups', (call) => {
    const { db, user, body } = call;
    const { child, mode } = ungroupedChild(call);
    const name = body.text('name');
    // The join code is derived from the id, which exists only after the insert, so the real code
    // has to be written in a second step.
    const { id } = db.leagueGroups.insert({ name, mode, join_code: '', created_by: user.id });
    db.leagueGroups.update(id, { join_code: joinCodeOf(id) });
    addMember(db, id, child.id);
  });

  api.post('/league/groups/join', (call) => {
    const { db, body } = call;
    const { child, mode } = ungroupedChild(call);
    const group = db.leagueGroups.first({ join_code: body.text('join_code') });
    if (!group) throw new Refusal(404, 'No hi ha cap grup amb aquest codi.');
    if (group.mode !== mode) throw new Refusal(422, "Aquest grup és d'una altra modalitat.");
    // Fullness is asked last, so an unknown code answers 404 and a wrong mode 422 before the room
    // in the group matters.
    if (leagueGroupView(db, group).is_full) throw new Refusal(409, 'Aquest grup ja és complet.');
    addMember(db, group.id, child.id);
  });

  api.post('/league/groups/leave', ({ db, user, body }) => {
    leaveLeagueGroup(db, ownChild(db, user, body.int('player_id')).id);
  });

  api.get('/league/mode-change', ({ db, user, query }): { data: PlayerModeChanges } => {
    const player_id = ownChild(db, user, query.int('player_id')).id;
    const history = db.modeChanges.where({ player_id }).reverse();
    return {
      data: { pending: history.find(({ status }) => status === 'pending') ?? null, history },
    };
  });

  api.post('/league/mode-change', ({ db, user, body }) => {
    const player_id = ownChild(db, user, body.int('player_id')).id;
    const current_mode = paidModeOf(db, player_id);
    if (!current_mode) throw new Refusal(422, 'Aquest jugador no té la League pagada.');
    // One open request at a time: this is what lets the GET route above show a single pending
    // entry.
    if (db.modeChanges.has({ player_id, status: 'pending' })) {
      throw new Refusal(409, 'Ja hi ha una sol·licitud pendent.');
    }
    db.modeChanges.insert({
      player_id,
      current_mode,
      requested_mode: body.oneOf('requested_mode', LEAGUE_MODES),
      reason: body.optionalText('reason'),
      status: 'pending',
      decision_note: null,
      created_at: timestampOf(db.clock.today()),
    });
  });
}
