/*
 * Runs the club's paid activities for administrators, from creation and prices to waiting lists,
 * cancellations and members. Creating one writes an activity, its group and a row of club terms
 * that holds the prices, the last two linked by the activity's id. Cancelling a session changes
 * its status, hands its bookings to `cancelAndRefund` and deletes its waiting list. Members have
 * no table of their own here: the list is derived from subscriptions to the club plan.
 */
import type {
  ClubAdminMember,
  ClubAdminSeatWatch,
  ClubAdminWaitlistEntry,
  ClubSessionPrices,
} from '@/api-client';

import type { Api, Call } from '../../core/api';
import { orNotFound } from '../../core/errors';
import type { Fields } from '../../core/fields';
import { page, search, sortBy } from '../../core/lists';
import { BLANK_ACTIVITY } from '../../data/activities';
import { PLAN } from '../../ids';
import { cancelAndRefund, fixedSeatFeeOf, memberStatusOf } from '../../rules/club';
import { createGroup, readCalendar, readGroupFields } from '../../rules/groupCalendar';
import { clubActivityView } from '../../views/club';
import { fullName } from '../../views/names';

/**
 * Returns both keys even when the form leaves one out, so the price route passes both to the
 * update, not just the one sent.
 */
function readPrices(schedule: Fields): ClubSessionPrices {
  return {
    member_price_cents: schedule.optionalInt('member_price_cents'),
    non_member_price_cents: schedule.optionalInt('non_member_price_cents'),
  };
}

function createActivity({ db, body }: Call) {
  const schedule = body.record('schedule');
  // The fixed values come after the spreads, so `allows_recovery` stays false whatever the form's
  // group fields say.
  const group = {
    ...readGroupFields(db, schedule),
    ...readCalendar(schedule),
    season_id: db.seasons.get(schedule.int('season_id')).id,
    allows_recovery: false,
    accepts_recoveries: null,
  };
  const { id: activity_id } = db.activities.insert({
    ...BLANK_ACTIVITY,
    name: body.text('name'),
    description: body.optionalText('description'),
    is_public: body.flag('is_public'),
    activity_type_id: db.activityTypes.get(body.int('activity_type_id')).id,
  });
  createGroup(db, { ...group, activity_id });
  const terms = db.clubTerms.insert({ activity_id, ...readPrices(schedule) });
  return { data: clubActivityView(db, terms) };
}

export function adminClubRoutes(api: Api) {
  api.post('/admin/club/activities', createActivity);

  api.patch('/admin/club/activities/:id', ({ db, id, body }) => {
    // The path carries the activity's id, while the terms row has its own, so it must be looked up
    // first. An activity without terms is answered as not found.
    const terms = orNotFound(db.clubTerms.first({ activity_id: id() }));
    db.clubTerms.update(terms.id, readPrices(body.record('schedule')));
  });

  api.get('/admin/club/activities/:id/seat-watches', ({ db, id }) => ({
    data: db.clubSeatWatches.where({ activity_id: id() }).map((watch): ClubAdminSeatWatch => ({
      ...watch,
      player_name: fullName(db.players.get(watch.player_id)),
    })),
  }));

  api.get('/admin/club/sessions/:id/waitlist', ({ db, id }) => ({
    data: db.clubWaitlist.where({ session_id: id() }).map((entry): ClubAdminWaitlistEntry => ({
      ...entry,
      player_name: fullName(db.players.get(entry.player_id)),
      is_member_at_join: memberStatusOf(db, entry.player_id) === 'active',
    })),
  }));

  api.post('/admin/club/sessions/:id/cancel', ({ db, id, body }) => {
    const { id: session_id } = db.sessions.update(id(), {
      status: 'cancelled',
      cancellation_reason: body.optionalText('reason'),
    });
    for (const booking of db.clubBookings.where({ session_id })) cancelAndRefund(db, booking);
    db.clubWaitlist.removeWhere({ session_id });
  });

  api.get('/admin/club/members', ({ db, query }) => {
    const members = db.players.all().flatMap((player): ClubAdminMember[] => {
      // Takes the last match, so a player with two club subscriptions is listed once. An ended one
      // still lists the player, with its end as `since`; otherwise `since` is its creation.
      const fee = db.subscriptions.where({ player_id: player.id, plan_id: PLAN.club }).at(-1);
      if (!fee) return [];
      return [
        {
          player_id: player.id,
          player_name: fullName(player),
          status: memberStatusOf(db, player.id),
          since: fee.ended_at ?? fee.created_at,
          has_plus: fixedSeatFeeOf(db, player.id) !== undefined,
        },
      ];
    });
    const nameOf = (member: ClubAdminMember) => member.player_name;
    // Search and sort run over the whole list before it is cut into pages, so page 2 continues the
    // name order of page 1.
    return page(sortBy(search(members, query, nameOf), nameOf), query);
  });
}
