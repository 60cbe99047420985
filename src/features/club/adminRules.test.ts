/*
 * Checks the club's administration rules as plain functions, without starting the app. The list
 * rules get small hand-made records cast to the API types, holding just the fields that the rules
 * read. The creation rules start from one complete form and change a field or two per case, so a
 * null result can be traced to that change.
 */
import type { ClubAdminSeatWatch, ClubUpcomingSession } from '@/api-client';

import { seatWatchQueue, shownSessions, type SessionFilter } from './admin-activities/listRules';
import {
  BLANK_ACTIVITY,
  creationBodyOf,
  type ClubActivityForm,
} from './new-activity/newActivityRules';
import { eurosToCents, isPriceText } from './prices/priceRules';

// Session 2 is a day earlier than the others. Descending moves it to the end while 1, 3 and 4 keep
// their order, which reversing the ascending list would not do. The full filter drops both -1 and
// null and keeps exactly 0.
test.each<[SessionFilter, boolean, number[]]>([
  ['all', true, [2, 1, 3, 4]],
  ['all', false, [1, 3, 4, 2]],
  ['full', true, [1]],
  ['waitlist', true, [4]],
])('filter %s, ascending %s', (filter, isAscending, ids) => {
  // Sorting a frozen array in place throws, so this also proves that the caller's list is left
  // alone.
  const sessions = Object.freeze([
    { session_id: 1, session_date: '2026-12-02', free_slots: 0, waitlist_count: 0 },
    { session_id: 2, session_date: '2026-12-01', free_slots: -1, waitlist_count: 0 },
    { session_id: 3, session_date: '2026-12-02', free_slots: null, waitlist_count: 0 },
    { session_id: 4, session_date: '2026-12-02', free_slots: 1, waitlist_count: 2 },
  ] as ClubUpcomingSession[]);
  expect(shownSessions(sessions, filter, isAscending).map((row) => row.session_id)).toEqual(ids);
});

test('seat watches keep their turn until notified, and then show the latest first', () => {
  // The index serves as id: 0 and 2 are notified, 1 and 3 still wait.
  const watches = ['2026-01-01', null, '2026-02-01', null].map(
    (notified_at, id) => ({ id, notified_at }) as ClubAdminSeatWatch,
  );
  expect(seatWatchQueue(watches)).toMatchObject({
    pending: [{ id: 1 }, { id: 3 }],
    notified: [{ id: 2 }, { id: 0 }],
  });
});

// Blank and mistyped texts both give 0 cents, so the amount cannot tell a free activity from an
// error; the second function does. The text 1,005 gives 100 cents, not 101.
test.each([
  ['7,5', 750, true],
  [' 19.99 ', 1999, true],
  ['1,005', 100, true],
  [' ', 0, true],
  ['abc', 0, false],
  ['1.200,50', 0, false],
  ['-5', 0, false],
])('"%s" is %i cents; may be saved: %s', (text, cents, isValid) => {
  expect([eurosToCents(text), isPriceText(text)]).toEqual([cents, isValid]);
});

describe('a new activity', () => {
  // A weekly form that can be sent as it stands; whatever is not set here comes from
  // BLANK_ACTIVITY.
  const bodyWith = (changes: Partial<ClubActivityForm>) =>
    creationBodyOf({
      ...BLANK_ACTIVITY,
      name: ' ',
      typeId: 6,
      seasonId: 2,
      locationId: 1,
      dayOfWeek: 3,
      startDate: '2026-09-01',
      endDate: '2027-06-30',
      ...changes,
    });

  test('is weekly, public, free and without a limit unless told otherwise', () => {
    // The date passed in belongs to the other kind of activity. An exact comparison is used so
    // that a dates field in a weekly body would fail the test.
    expect(bodyWith({ dates: ['2026-12-01'] })).toEqual({
      name: ' ',
      activity_type_id: 6,
      description: null,
      is_public: true,
      schedule: {
        season_id: 2,
        location_id: 1,
        start_time: '18:00',
        end_time: '19:00',
        max_players: null,
        member_price_cents: 0,
        non_member_price_cents: 0,
        day_of_week: 3,
        start_date: '2026-09-01',
        end_date: '2027-06-30',
      },
    });
  });

  // Null means that there is no body to send.
  test.each<Partial<ClubActivityForm>>([
    { name: '' },
    { typeId: null },
    { locationId: null },
    { dayOfWeek: null },
    { endDate: '' },
    { kind: 'specific_dates' },
    { capacity: '12,5' },
    { capacity: 'dotze' },
    { memberPrice: '-5' },
    { nonMemberPrice: 'abc' },
  ])('cannot be sent with %j', (changes) => {
    expect(bodyWith(changes)).toBeNull();
  });

  test('ignores what hidden price fields hold', () => {
    // The same 'x' in a visible price field would make the whole body null.
    const hidden = { memberViaSub: true, memberPrice: 'x', membersOnly: true, nonMemberPrice: 'x' };
    expect(bodyWith(hidden)?.schedule).toMatchObject({
      member_price_cents: null,
      non_member_price_cents: null,
    });
  });
});
