/*
 * Lets guardians see and manage their children's club places: memberships, activities, bookings
 * and the waiting list. Booking and accepting an offer both end in holdPlace, which inserts the
 * booking first and, when there is a price, opens a hosted page whose payment confirms it.
 * Cancelling a booking or giving up an offer frees a place, so those routes then call passPlaceOn
 * for the session. Routes that take a booking or entry id load the row and check with ownChild
 * that its player belongs to the user.
 */
import type { ClubCheckoutResult, ClubMembership, ClubReservations } from '@/api-client';

import type { Api, Call } from '../core/api';
import { timestampOf } from '../core/clock';
import { Refusal } from '../core/errors';
import { newPayment } from '../data/payments';
import type { SessionRow } from '../data/sessions';
import { ACTIVITY } from '../ids';
import { childrenOf, isGuardianOf, ownChild } from '../rules/access';
import {
  cancelAndRefund,
  clubFeeOf,
  fixedSeatFeeOf,
  hasRoom,
  memberStatusOf,
  passPlaceOn,
  sessionPlaces,
} from '../rules/club';
import { requireParticipation } from '../rules/consent';
import { openHostedPage } from '../rules/hostedPages';
import { activityOf } from '../rules/sessions';
import { clubActivityView, reservedSessionView } from '../views/club';
import { fullName } from '../views/names';

/** Members book first; the others, from so many days before the session. */
const NON_MEMBER_WINDOW_DAYS = 21;

/**
 * Waiting positions count from 1 among all entries of the session, other families' included, so a
 * child third in line gets 3. A child without a fixed seat fee adds nothing to plus.
 */
function reservations({ db, user }: Call): ClubReservations {
  const isOwn = (row: { player_id: number }) => isGuardianOf(db, user, row.player_id);
  return {
    bookings: db.clubBookings
      .where(isOwn)
      .map((booking) => ({ ...booking, ...reservedSessionView(db, booking.session_id) })),
    waitlist: db.clubWaitlist.where(isOwn).map((entry) => ({
      ...entry,
      ...reservedSessionView(db, entry.session_id),
      position: db.clubWaitlist.where({ session_id: entry.session_id }).indexOf(entry) + 1,
    })),
    plus: childrenOf(db, user).flatMap(({ id: player_id }) => {
      const fee = fixedSeatFeeOf(db, player_id);
      const activity_id = ACTIVITY.clubFitness;
      return fee ? [{ player_id, activity_id, subscription_id: fee.id, status: fee.status }] : [];
    }),
    seat_releases: db.clubSeatReleases.where(isOwn),
  };
}

/** The session of the path and the child of the body, who must not have a place in it yet. */
function readRequest({ db, user, id, body }: Call) {
  const session = db.sessions.get(id());
  const ids = { session_id: session.id, player_id: ownChild(db, user, body.int('player_id')).id };
  requireParticipation(db, ids.player_id);
  // Either a booking or a waiting-list entry blocks the request, so neither route can put a second
  // one next to it.
  if (db.clubBookings.has(ids) || db.clubWaitlist.has(ids)) {
    throw new Refusal(409, 'Ja té una reserva per a aquesta sessió.');
  }
  return { session, ids };
}

function priceFor({ db }: Call, session: SessionRow, playerId: number): number {
  const terms = db.clubTerms.first({ activity_id: activityOf(db, session).id });
  const isMember = memberStatusOf(db, playerId) === 'active';
  const cents = isMember ? terms?.member_price_cents : terms?.non_member_price_cents;
  // A price of 0 is free and passes. Null, or no terms for the activity, means that this kind of
  // player cannot buy a single place.
  if (cents != null) return cents;
  throw new Refusal(
    422,
    isMember ? "S'hi entra amb la Plaça Fixa." : 'Aquesta activitat és només per a socis.',
  );
}

/** Holds the place at once. When it has a price, it is confirmed by the payment. */
function holdPlace(call: Call, session: SessionRow, player_id: number): ClubCheckoutResult {
  const { db, user, body } = call;
  const amount_cents = priceFor(call, session, player_id);
  // A free place has no payment to come back from.
  body.ignore('success_url', 'cancel_url');
  const ids = { session_id: session.id, player_id };
  const booking = db.clubBookings.insert({
    ...ids,
    status: amount_cents > 0 ? 'pending_payment' : 'confirmed',
    price_cents_charged: amount_cents,
    expires_at: amount_cents > 0 ? timestampOf(db.clock.day(1)) : null,
  });
  // A free booking is already confirmed, so no page is opened and the result carries no
  // checkout_url.
  if (amount_cents === 0) return { booking };

  const charge = { ...ids, user_id: user.id, kind: 'club_activity', amount_cents } as const;
  const { url } = openHostedPage(call, {
    title: reservedSessionView(db, session.id).activity_name,
    amount_cents,
    onPaid() {
      // The callback changes the booking that insert returned; clearing expires_at lifts the time
      // limit set while it was unpaid.
      Object.assign(booking, { status: 'confirmed', expires_at: null });
      db.payments.insert(newPayment(db.clock.timestamp(), charge));
    },
  });
  return { booking, checkout_url: url };
}

function book(call: Call): ClubCheckoutResult {
  const { db } = call;
  const { session, ids } = readRequest(call);
  if (!hasRoom(sessionPlaces(db, session))) throw new Refusal(409, 'La sessió és plena.');
  // A session exactly 21 days ahead is open to everyone; from 22 days on, only active members may
  // book. A full session is refused before this is looked at.
  const isEarly = session.session_date > db.clock.day(NON_MEMBER_WINDOW_DAYS);
  if (isEarly && memberStatusOf(db, ids.player_id) !== 'active') {
    throw new Refusal(422, 'Qui no és soci pot reservar a partir de tres setmanes abans.', {
      reason: 'nonmember_before_release',
    });
  }
  return holdPlace(call, session, ids.player_id);
}

function ownEntry({ db, user, id }: Call) {
  const entry = db.clubWaitlist.get(id());
  ownChild(db, user, entry.player_id);
  return entry;
}

export function clubRoutes(api: Api) {
  api.get('/club/membership', ({ db, user }) => ({
    data: childrenOf(db, user).map((child): ClubMembership => ({
      player_id: child.id,
      player_name: fullName(child),
      status: memberStatusOf(db, child.id),
      subscription_id: clubFeeOf(db, child.id)?.id ?? null,
    })),
  }));

  api.get('/club/activities', ({ db }) => ({
    data: db.clubTerms
      .where(({ activity_id }) => db.activities.has({ id: activity_id, is_active: true }))
      .map((terms) => clubActivityView(db, terms)),
  }));

  api.get('/club/reservations', (call) => ({ data: reservations(call) }));

  api.post('/club/sessions/:id/book', (call) => ({ data: book(call) }));

  api.delete('/club/bookings/:id', ({ db, user, id }) => {
    const booking = db.clubBookings.get(id());
    ownChild(db, user, booking.player_id);
    cancelAndRefund(db, booking);
    // The booking has to be cancelled first, so that its place is free when it is passed on.
    passPlaceOn(db, booking.session_id);
  });

  api.post('/club/sessions/:id/waitlist', (call) => {
    call.db.clubWaitlist.insert({
      ...readRequest(call).ids,
      status: 'waiting',
      joined_at: call.db.clock.timestamp(),
      offered_at: null,
      offer_expires_at: null,
    });
  });

  api.post('/club/waitlist/:id/accept', (call) => {
    const { db } = call;
    const entry = ownEntry(call);
    // An entry that was never offered a place has no expiry and is refused just like a lapsed
    // offer.
    if (!entry.offer_expires_at || entry.offer_expires_at < db.clock.timestamp()) {
      throw new Refusal(409, "L'oferta ja no és vàlida.");
    }
    requireParticipation(db, entry.player_id);
    // readRequest would not do here, since it refuses a child who is on the waiting list. The
    // entry is removed only after holdPlace succeeds, so a refusal over the price leaves it in
    // line.
    const data = holdPlace(call, db.sessions.get(entry.session_id), entry.player_id);
    db.clubWaitlist.remove(entry.id);
    return { data };
  });

  api.delete('/club/waitlist/:id', (call) => {
    const entry = ownEntry(call);
    call.db.clubWaitlist.remove(entry.id);
    // Only an entry with an offer has a place to pass on; a waiting one leaves nothing behind.
    if (entry.status === 'offered') passPlaceOn(call.db, entry.session_id);
  });
}
