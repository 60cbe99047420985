/*
 * These tests pin the rules behind the club screens: the availability line of a session, the
 * spelling of its timestamp, the state of its row, the day of a fixed seat, the plan that sells an
 * activity, and the naming of a child. They call the rule functions directly on small literal
 * objects, many cast to the API types with just the fields that matter. No component is drawn and
 * no request is sent.
 */
import type { ClubActivity, ClubBooking, ClubWaitlistEntry, Plan } from '@/api-client';

import { fixedSeatDay, sessionStateOf, type Standing } from './activity/activityRules';
import { deQuinFill } from './bookings/deQuinFill';
import { contractableOffer, planOffersOf } from './home/planOffers';
import { availabilityLine, dateAndTimeOf } from './sessions/sessionTexts';

// A null free count means no limit, while a negative one reads as full, just like 0. The waiting
// count shows when it is above zero, so -1 free with 3 waiting gives "Ple · Llista d'espera (3)".
test.each([
  [null, null, 0, 'Sense límit de places'],
  [2, 10, 3, 'Queden 2 places lliures de 10'],
  [1, null, 0, 'Queda 1 plaça lliure'],
  [0, 10, 0, 'Ple'],
  [-1, 10, 3, "Ple · Llista d'espera (3)"],
])('%s free of %s with %i waiting: %s', (free_slots, max_players, waitlist_count, line) => {
  expect(availabilityLine({ free_slots, max_players, waitlist_count })).toBe(line);
});

test('a timestamp keeps the day and the time that it spells', () => {
  expect(dateAndTimeOf('2025-03-04T23:35:00Z')).toEqual({ date: '04/03/2025', time: '23:35' });
});

describe('the state of a session row', () => {
  const booking = { status: 'expired' } as ClubBooking;
  const entry = (status: string) => ({ status }) as ClubWaitlistEntry;
  const seat = { holdsFixedSeat: true, isReleased: true };
  // Full and not yet open at once, so a row that ends in another state proves that the standing
  // outranks both.
  const closedAndFull = { free_slots: 0, bookable_from: '2026-12-01' };

  // The rows run from the strongest state to the weakest, and the upper ones also carry traits of
  // those below. A declined entry still counts as waiting, and a release without a fixed seat
  // changes nothing.
  test.each<[string, Standing]>([
    ['booked', { booking, entry: entry('offered'), ...seat }],
    ['offered', { entry: entry('offered'), ...seat }],
    ['waiting', { entry: entry('declined'), ...seat }],
    ['released', seat],
    ['fixedSeat', { holdsFixedSeat: true }],
    ['notOpen', { isReleased: true }],
  ])('%s wins over all that follow', (kind, standing) => {
    expect(sessionStateOf(closedAndFull, standing).kind).toBe(kind);
  });

  test.each([
    [-1, 'full'],
    [1, 'bookable'],
    [null, 'bookable'],
  ])('an open session with %s places is %s', (free_slots, kind) => {
    expect(sessionStateOf({ free_slots }, {}).kind).toBe(kind);
  });
});

// A lone day wins even when another is chosen: [6] gives 6 with 2 chosen. With several days the
// chosen one decides, and null days are dropped.
test.each([
  [[], undefined],
  [[null], undefined],
  [[6], 6],
  [[2, 6], 2],
])('of the days %j, with Tuesday chosen, the fixed seat is for %s', (days, day) => {
  expect(
    fixedSeatDay(
      days.map((day_of_week) => ({ day_of_week })),
      2,
    ),
  ).toBe(day);
});

test('an activity without sessions or prices is sold by its last plan with an active price', () => {
  // Plan 2 replaces plan 1, but plan 3 has no active price and replaces nothing. The inactive
  // price of 1 is ignored, so the lowest is 700.
  const offers = planOffersOf([
    { id: 1, activity_id: 5, prices: [{ amount_cents: 100 }] },
    {
      id: 2,
      activity_id: 5,
      prices: [{ amount_cents: 900 }, { amount_cents: 700 }, { amount_cents: 1, is_active: false }],
    },
    { id: 3, activity_id: 5, prices: [{ amount_cents: 1, is_active: false }] },
  ] as Plan[]);
  const offerFor = (fields: object) =>
    contractableOffer({ id: 5, ...fields } as ClubActivity, offers);

  expect(offerFor({})).toEqual({ planId: 2, fromCents: 700 });
  // Each change alone removes the offer. A price of 0 still counts as a price, because the rule
  // tests for null and not for zero.
  for (const fields of [
    { id: 6 },
    { member_price_cents: 0 },
    { non_member_price_cents: 0 },
    { upcoming_sessions: [{}] },
  ]) {
    expect(offerFor(fields)).toBeUndefined();
  }
});

test('a row names its child only among siblings', () => {
  const pau = { id: 1, first_name: ' Pau ' };
  const siblings = [pau, { id: 2, first_name: ' ' }];
  expect([1, 2, 3].map((id) => deQuinFill(siblings, id))).toEqual(['Pau', null, null]);
  expect(deQuinFill([pau], 1)).toBeNull();
});
