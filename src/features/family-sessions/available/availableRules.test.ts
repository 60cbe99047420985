/*
 * Checks the plain functions behind the offer, without rendering: how groups and plans become
 * sections, how full a group is, which plan covers it, which action its footer gets and how prices
 * read. Small factories fill in a basic group or plan, and a case overrides just the fields it is
 * about. Today is fixed at 18 November 2026, so the window filters give the same result whenever
 * the tests run.
 */
import type { EligibleSchedule, Plan } from '@/api-client';

import { buildAvailableSections } from './availableSections';
import { capacityOf, coveringPlan, groupAction, groupMetaLine } from './groupRules';
import { clubPriceLine, planPriceLine } from './priceTexts';

type Group = Partial<EligibleSchedule>;

const FOOTBALL = { id: 1, name: 'Futbol', type_id: 4 };
const CAMPUS = { id: 2, name: 'Campus' };

function group(id: number, fields: Group = {}): EligibleSchedule {
  return { id, activity: FOOTBALL, start_time: '09:00:00', end_time: '13:00:00', ...fields };
}

/**
 * The price shares the plan's id and defaults to 950 cents a month. `fields` comes last, so
 * `prices: []` makes a plan with nothing to buy.
 */
function plan(id: number, fields: Partial<Plan> = {}, cents = 950): Plan {
  const price = { id, amount_cents: cents, billing_interval: 'month', enrollment_mode: 'pick' };
  return { id, name: `Pla ${id}`, activity_id: FOOTBALL.id, prices: [price], ...fields } as Plan;
}

function sections(offer: Partial<Parameters<typeof buildAvailableSections>[0]>) {
  const defaults = { groups: [], plans: [], today: '2026-11-18', featuredActivityId: null };
  return buildAvailableSections({ ...defaults, filter: 'all', ...offer });
}

describe('sections', () => {
  const groups = [
    group(1, { start_date: '2026-11-26' }),
    group(2, { day_of_week: 3 }),
    group(3, { day_of_week: 1, start_time: '18:00' }),
    group(4, { day_of_week: 1 }),
    group(5, { activity: CAMPUS, start_date: '2026-11-25T00:00:00Z' }),
    group(6, { activity: CAMPUS }),
    group(7, { activity: CAMPUS, day_of_week: 5 }),
  ];
  // Only plan 10 becomes a service: 11 has no activity, 12 has no price, and 13 is not marked
  // `has_schedules: false`.
  const plans = [
    plan(10, { activity_id: 9, has_schedules: false }),
    plan(11, { activity_id: null, has_schedules: false }),
    plan(12, { has_schedules: false, prices: [] }),
    plan(13),
  ];

  // Weekly groups and the others of the same activity form separate sections. Weekly ones sort by
  // day, then time: 4 is day 1 at 09:00, 3 is day 1 at 18:00, 2 is day 3. Under 'week', 25
  // November stays and the 26th drops out; group 6, with neither weekday nor date, needs 'all'. A
  // featured activity moves its sections to the front, services included.
  test.each([
    [{}, [[7], [4, 3, 2], [6, 5], [1], [10]]],
    [{ filter: 'week' as const }, [[7], [4, 3, 2], [5], [10]]],
    [{ filter: 'month' as const }, [[7], [4, 3, 2], [5], [1], [10]]],
    [{ featuredActivityId: FOOTBALL.id }, [[4, 3, 2], [1], [7], [6, 5], [10]]],
    [{ featuredActivityId: 9 }, [[10], [7], [4, 3, 2], [6, 5], [1]]],
  ])('with %j', (options, expected) => {
    const ids = sections({ groups, plans, ...options }).map((section) =>
      [...section.groups, ...section.services].map(({ id }) => id),
    );
    expect(ids).toEqual(expected);
  });

  test('a week is one row, full or enrolled when any day is, and otherwise its first day', () => {
    const day = (id: number, name: string, date: number, fields?: Group) =>
      group(id, { name, start_date: `2026-12-${date}`, ...fields });
    const [section] = sections({
      groups: [
        day(1, 'Setmana 2 — Dimecres', 16, { is_full: true, nivell_match: false }),
        day(2, 'Setmana 2 — Dilluns', 14, { nivell_match: true }),
        day(3, 'Setmana 3 — Dilluns', 21),
        day(4, 'Setmana 2 — Dimarts', 15, { already_enrolled: true }),
      ],
    });

    // The row takes the id and level of its earliest day, 14 December, and lists the ids by date.
    // Schedule 1 being full and schedule 4 enrolled mark the whole row; the level mismatch of
    // schedule 1 does not.
    expect(section?.groups).toMatchObject([
      {
        id: 2,
        __scheduleIds: [2, 4, 1],
        is_full: true,
        already_enrolled: true,
        nivell_match: true,
      },
      { id: 3, __scheduleIds: [3], is_full: false, already_enrolled: false },
    ]);
    // The weekday after the dash is dropped; several days give a count, a lone day its date.
    expect(section?.groups.map(groupMetaLine)).toEqual([
      'Setmana 2 · 3 dies · 09:00–13:00',
      'Setmana 3 · 21/12/2026 · 09:00–13:00',
    ]);
  });
});

// A limit of 0 is full yet 0 per cent, 5 of 4 is capped at 100, and a league has no total even
// with `max_players` set.
test.each<[Group, object]>([
  [{ max_players: 0 }, { total: 0, isFull: true, fillPct: 0 }],
  [
    { max_players: 4, enrolled_count: 5 },
    { isFull: true, fillPct: 100 },
  ],
  [{ enrolled_count: 5 }, { total: null, isFull: false }],
  [
    { max_players: 4, enrolled_count: 5, activity: { ...FOOTBALL, type_name: 'league' } },
    { total: null, isFull: false },
  ],
])('the capacity of %j', (fields, expected) => {
  expect(capacityOf(group(1, fields))).toMatchObject(expected);
});

test("a group is covered by its own plan, else by a combined one unless it is a school's", () => {
  const allowances = [{ activity_type_id: FOOTBALL.type_id }] as Plan['allowances'];
  const combo = plan(1, { activity_id: null, allowances });
  const notOnSale = plan(2, { prices: [] });

  // Plan 3 wins although it comes last, because it belongs to the activity; plan 2 does too but
  // has no price.
  expect(coveringPlan(group(1), [combo, notOnSale, plan(3)])?.id).toBe(3);
  // Plan 4 carries no allowances, so the combined plan, which allows activity type 4, is taken.
  expect(coveringPlan(group(1), [plan(4, { activity_id: null }), combo])?.id).toBe(1);
  expect(coveringPlan(group(1, { activity: { ...FOOTBALL, school_id: 1 } }), [combo])).toBeNull();
  expect(coveringPlan(group(1, { already_enrolled: true }), [plan(3)])).toBeNull();
});

// Rows that meet several conditions fix which one wins. An enrolled child keeps 'manage' despite a
// pending profile, yet in a club group 'bookAtClub' comes first; a paid plan comes before a full
// group.
test.each<[string, Group, { pending?: boolean; consent?: boolean; paid?: boolean }]>([
  ['profilePending', { nivell_match: false, is_club: true }, { pending: true, consent: true }],
  ['consentMissing', { nivell_match: false }, { consent: true }],
  ['otherLevel', { nivell_match: false, is_club: true }, {}],
  ['joinClub', { is_club: true, enroll_blocked_reason: 'members_only' }, {}],
  ['bookAtClub', { is_club: true, already_enrolled: true }, {}],
  ['manage', { already_enrolled: true, nivell_match: false }, { pending: true, consent: true }],
  ['alreadyPaid', { is_full: true }, { paid: true }],
  ['full', { max_players: 2, enrolled_count: 2 }, {}],
  ['enroll', {}, {}],
])('the footer is %s', (action, fields, { pending = false, consent = false, paid }) => {
  const child = { profilePending: pending, consentMissing: consent };
  expect(groupAction(group(1, fields), child, plan(1, { already_paid: paid }))).toBe(action);
});

// Zero and null differ: a member price of 0 is included and null needs a subscription, while a
// non-member price of 0 is printed and null means not admitted.
test.each([
  [0, 1500, 'Soci: inclòs · No soci: 15,00 €'],
  [500, 0, 'Soci: 5,00 € · No soci: 0,00 €'],
  [null, null, 'Soci: amb subscripció · No soci: no admès'],
])('club prices of %s and %s cents', (member, nonMember, line) => {
  const prices = { club_member_price_cents: member, club_non_member_price_cents: nonMember };
  expect(clubPriceLine(group(1, prices))).toBe(line);
});

test("a plan's line gives its lowest price, and no month for a free one", () => {
  expect(planPriceLine(plan(1))).toBe('Pla 1 · des de 9,50 €/mes');
  expect(planPriceLine(plan(1, {}, 0))).toBe('Pla 1 · Gratuït');
});
