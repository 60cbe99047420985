/*
 * Sells lasting club seats and handles giving them up for single sessions. Both checkouts read the
 * purchase with readSeatPurchase, which admits only active members, and open a hosted page; seats,
 * bookings and charges are written by its payment callback. A fixed seat becomes a row in
 * clubSeats, a monthly one a set of bookings. The other routes watch for a seat, release it for
 * one session or take that release back.
 */
import type { Api, Call } from '../core/api';
import { orNotFound, Refusal } from '../core/errors';
import { PLAN, priceId } from '../ids';
import { ownChild } from '../rules/access';
import {
  hasRoom,
  memberStatusOf,
  passPlaceOn,
  placesOf,
  seatHoldersOf,
  sessionPlaces,
  sessionsOfMonth,
} from '../rules/club';
import { requireParticipation } from '../rules/consent';
import { activeGroupsOf } from '../rules/groups';
import { openHostedPage } from '../rules/hostedPages';
import { type Purchase, recordCharge, subscribe } from '../rules/purchases';

function childIdOf({ db, user, body }: Call): number {
  return ownChild(db, user, body.int('player_id')).id;
}

function readSeatPurchase(call: Call, plan_id: number): Purchase {
  const { db, user, id } = call;
  const player_id = childIdOf(call);
  // The plan must belong to the activity in the path, or the answer is not found.
  const plan = orNotFound(db.plans.first({ id: plan_id, activity_id: id() }));
  requireParticipation(db, player_id);
  if (memberStatusOf(db, player_id) !== 'active') {
    throw new Refusal(403, 'Només per a socis actius.', { reason: 'club_membership_required' });
  }
  const price = db.planPrices.get(priceId(plan_id));
  return { ids: { user_id: user.id, player_id, plan_id }, plan, price, groups: [] };
}

function checkout(call: Call, { plan, price }: Purchase, onPaid: (cents: number) => void) {
  const { url, session_id } = openHostedPage(call, {
    title: plan.name,
    amount_cents: price.amount_cents,
    // Hands on the same price that the page showed, so the recorded charge equals what was paid.
    onPaid: () => onPaid(price.amount_cents),
  });
  return { data: { checkout_url: url, session_id } };
}

function fixedSeatCheckout(call: Call) {
  const { db, id, body } = call;
  const purchase = readSeatPurchase(call, PLAN.clubPlus);
  const day = body.optionalInt('day_of_week');
  // Without a day the first active group is taken; with day 3, the first group on that day. Only
  // this group is checked for room.
  const group = activeGroupsOf(db, id()).find((row) => day === null || row.day_of_week === day);
  if (!group || !hasRoom(placesOf(group, seatHoldersOf(db, group.id).length))) {
    throw new Refusal(409, 'No queden places fixes.', { reason: 'plus_capacity_full' });
  }

  return checkout(call, purchase, (amount_cents) => {
    const { id: subscription_id, player_id } = subscribe(db, purchase);
    // Removing the child's earlier seat first leaves one fixed seat per child, so buying again
    // moves it.
    db.clubSeats.removeWhere({ player_id });
    db.clubSeats.insert({ player_id, schedule_id: group.id });
    recordCharge(db, purchase, { kind: 'subscription_cycle', amount_cents, subscription_id });
  });
}

function monthlySeatCheckout(call: Call) {
  const { db, id, body } = call;
  const purchase = readSeatPurchase(call, PLAN.clubSeat);
  // The month's sessions are listed at checkout, not at payment, and the callback works from this
  // list.
  const sessions = sessionsOfMonth(db, id(), body.text('month'));

  return checkout(call, purchase, (amount_cents) => {
    for (const session of sessions) {
      const ids = { session_id: session.id, player_id: purchase.ids.player_id };
      // A booking the child already has stays as it is, with its own status and price. The new
      // ones cost 0 because the month is charged once, after the loop.
      if (db.clubBookings.has(ids)) continue;
      db.clubBookings.insert({
        ...ids,
        status: 'confirmed',
        price_cents_charged: 0,
        expires_at: null,
      });
    }
    recordCharge(db, purchase, { kind: 'club_seat', amount_cents });
  });
}

export function clubSeatRoutes(api: Api) {
  api.post('/club/activities/:id/plus/checkout', fixedSeatCheckout);

  api.post('/club/activities/:id/seat/checkout', monthlySeatCheckout);

  api.post('/club/activities/:id/seat-watch', (call) => {
    const { db, id } = call;
    const watch = { activity_id: id(), player_id: childIdOf(call), notified_at: null };
    // The null notified_at is part of the match: a pending watch is not doubled, while one already
    // notified does not stop a new one.
    if (db.clubSeatWatches.has(watch)) return;
    db.clubSeatWatches.insert({ ...watch, created_at: db.clock.timestamp() });
  });

  api.post('/club/sessions/:id/seat-release', (call) => {
    const { db, id } = call;
    db.clubSeatReleases.insert({ session_id: id(), player_id: childIdOf(call) });
    // The release must be stored first, since it is what frees the place to pass on.
    passPlaceOn(db, id());
  });

  api.delete('/club/sessions/:id/seat-release', (call) => {
    const { db, id } = call;
    // No room means that the released place has gone, and dropping the release would then overfill
    // the session.
    if (!hasRoom(sessionPlaces(db, db.sessions.get(id())))) {
      throw new Refusal(409, 'Una altra família ja ha agafat la plaça.');
    }
    db.clubSeatReleases.removeWhere({ session_id: id(), player_id: childIdOf(call) });
  });
}
