/*
 * Checks the wizard's rules as pure functions, without rendering a screen. Selection tests replay
 * actions through the reducer from START, then some pass the result to the functions that apply
 * automatic choices or drop withdrawn picks. Order tests start from a finished state and compare
 * the request built from it, or ask whether it is complete. Date tests pass in the current moment,
 * so no result depends on the clock of the machine.
 */
import type { Plan, PlanPrice, PlanSchedule } from '@/api-client';

import { enrollmentRequest, isOrderComplete, type Order } from './order';
import { isFutureStart, previewTrialStart } from './startDates';
import {
  START,
  withAutomaticChoices,
  withoutWithdrawnPicks,
  type WizardAction,
  wizardReducer,
} from './wizardState';

/**
 * Each price has a maximum of 2, even in mode 'all', so the case without a limit shows that the
 * mode overrides the maximum.
 */
const price = (id: number, enrollment_mode: string, code = 'default') =>
  ({ id, code, enrollment_mode, amount_cents: 100, max_schedules: 2 }) as PlanPrice;

const [PICK, ALL, NONE, KIT] = [
  price(1, 'pick'),
  price(2, 'all'),
  price(3, 'none'),
  price(4, 'none', 'kit'),
];
const plan = (fields: Partial<Plan>) => ({ id: 1, activity_id: 5, ...fields }) as Plan;
/**
 * Replays the actions in order from START, so each test gets a state that the reducer can really
 * reach.
 */
const after = (...actions: WizardAction[]) => actions.reduce(wizardReducer, START);

describe('the choices', () => {
  // With the limit of 2, pressing 9, 7, 8 ignores the 8. Pressing 9 again removes it, so 8 then
  // fits behind 7.
  test.each([
    ['a limit holds', PICK, [9, 7, 8], [9, 7]],
    ['dropping a group makes room', PICK, [9, 7, 9, 8], [7, 8]],
    ['a price for all groups has no limit', ALL, [9, 7, 8], [9, 7, 8]],
  ])('%s', (_, chosen, presses, picked) => {
    const toggles = presses.map((id): WizardAction => ({ type: 'toggleGroup', id }));
    expect(after({ type: 'choosePrice', price: chosen }, ...toggles).pickedIds).toEqual(picked);
  });

  // Choosing the price with the same id again keeps the add-ons, while another price or any choice
  // of plan empties them.
  test('a ticked kit lasts only while the price stays the same', () => {
    const ticked: WizardAction[] = [
      { type: 'choosePrice', price: NONE },
      { type: 'toggleAddon', id: KIT.id },
    ];
    expect(after(...ticked, { type: 'choosePrice', price: NONE }).addonIds).toEqual([KIT.id]);
    expect(after(...ticked, { type: 'choosePrice', price: PICK }).addonIds).toEqual([]);
    expect(after(...ticked, { type: 'choosePlan', plan: plan({}) }).addonIds).toEqual([]);
  });

  // Price 99 is not in the plan, so the link only selects the plan. The kit does not count as an
  // option of its own, which leaves NONE as the single automatic choice. An unknown plan id does
  // not fall back to the activity.
  test.each([
    ['a price with groups', { planId: 1, priceId: PICK.id }, [PICK, ALL], 'schedules', PICK],
    ['a price of another plan', { planId: 1, priceId: 99 }, [PICK, ALL], 'variant', null],
    [
      'an activity whose only option needs no groups',
      { activityId: 5 },
      [KIT, NONE],
      'variant',
      NONE,
    ],
    ['two such options', { activityId: 5 }, [NONE, price(6, 'none')], 'variant', null],
    ['a plan that is not offered', { planId: 2, activityId: 5 }, [NONE], 'service', null],
  ])('a link to %s', (_, link, prices, step, chosen) => {
    const preselection = { planId: null, priceId: null, activityId: null, ...link };
    expect(withAutomaticChoices(START, [plan({ prices })], preselection)).toMatchObject({
      step,
      price: chosen,
    });
  });
});

test('an option that is no longer sold has to be chosen again, unless it is being paid', () => {
  const choices: WizardAction[] = [
    { type: 'choosePlan', plan: plan({ prices: [PICK] }) },
    { type: 'choosePrice', price: PICK },
    { type: 'toggleGroup', id: 7 },
  ];
  // The reload offers the same plan with price 2 in place of price 1. After checkoutOpened the
  // state has no plan, and its step keeps the preselected plan 1 from being chosen again.
  const reloaded = (...actions: WizardAction[]) =>
    withAutomaticChoices(after(...actions), [plan({ prices: [ALL] })], {
      planId: 1,
      priceId: null,
      activityId: null,
    });
  expect(reloaded(...choices)).toMatchObject({ step: 'variant', price: null, pickedIds: [] });
  expect(reloaded(...choices, { type: 'checkoutOpened' }).step).toBe('processing');
});

// Ids 1, 2 and 5 fall in one week, 3 and 4 in the next. In the second case 5 is new and not
// picked, so 1 and 2 go. In the third, joining 1 also removes 2. Being full withdraws nothing.
test.each([
  ['a day that is gone leaves the rest of its week', [1, 3, 4], {}, [3, 4, 1]],
  ['a week with a new day is no longer whole', [1, 2, 3, 4, 5], {}, [3, 4]],
  ['a joined day takes its week', [1, 2, 3, 4], { already_enrolled: true }, [3, 4]],
  ['a week that has filled up stays', [1, 2, 3, 4], { is_full: true }, [3, 4, 1, 2]],
])('after a reload, %s', (_, ids, firstDay, picked) => {
  const starts = ['2026-07-06', '2026-07-07', '2026-07-13', '2026-07-14', '2026-07-08'];
  const groups = ids.map(
    (id) => ({ id, start_date: starts[id - 1], ...(id === 1 && firstDay) }) as PlanSchedule,
  );
  // The later week is picked first, so the expected lists also prove that the order of picking
  // survives the filter.
  const camp = after(
    { type: 'choosePlan', plan: plan({ charges_per_week: true }) },
    { type: 'toggleWeek', ids: [3, 4] },
    { type: 'toggleWeek', ids: [1, 2] },
  );
  expect(withoutWithdrawnPicks(camp, groups).pickedIds).toEqual(picked);
});

describe('an order', () => {
  const URLS = { success_url: 'ok', cancel_url: 'no' };
  const CHOICE = { player_id: 7, plan_id: 1, plan_price_id: NONE.id, schedule_ids: [] };
  // The fields change only the plan. Three weeks, a league mode and a kit stay set in each order,
  // as leftovers that the request must not carry along.
  const league = (fields: Partial<Plan> = {}): Order => ({
    ...START,
    playerId: 7,
    plan: plan({ is_league: true, category: 'one_time', prices: [NONE, KIT], ...fields }),
    price: NONE,
    weeks: 3,
    leagueMode: 'carrera',
    addonIds: [KIT.id],
  });

  test.each([
    ['free', league({ billing_type: 'free' }), CHOICE],
    ['subscription', league({ category: 'subscription_training' }), { ...CHOICE, ...URLS }],
    // The mode was chosen under another price, and the kit has gone: neither is on screen.
    [
      'payment',
      { ...league({ prices: [NONE, PICK] }), price: PICK },
      { ...CHOICE, ...URLS, plan_price_id: PICK.id, weeks: 1 },
    ],
  ])('goes the %s way with only the fields of that way', (way, order, body) => {
    // The strict comparison also fails on an extra key whose value is undefined.
    expect(enrollmentRequest(order, URLS)).toStrictEqual({ way, body });
  });

  // 'carrera' is missing from the known modes, so the order is incomplete. While the modes are not
  // known, the choice does not hold it back.
  test('is held back by a mode that the league has closed since it was chosen', () => {
    expect(isOrderComplete(league(), { known: true, modes: { jugador: { max: 1 } } })).toBe(false);
    expect(isOrderComplete(league(), { known: false, modes: {} })).toBe(true);
  });
});

// Half an hour after midnight in Madrid it is still 22:30 on 30 June in UTC, so a comparison by
// UTC date would fail here.
describe('start dates follow the calendar of Madrid', () => {
  const lastEveningOfJune = new Date('2025-06-30T23:30:00+02:00');
  const firstNightOfJuly = new Date('2025-07-01T00:30:00+02:00');

  // The earliest start decides, whatever the order of the list, and gives the first day of its
  // month: 2025-12-31 becomes 2025-12-01. A start today, a value with a time or an empty list
  // gives null.
  test.each([
    [['2025-09-08', '2025-07-01'], '2025-07-01'],
    [['2026-01-12', '2025-12-31'], '2025-12-01'],
    [['2025-09-08', '2025-06-30'], null],
    [['2025-09-08T10:00:00Z'], null],
    [[], null],
  ])('groups that start on %j are first charged on %s', (dates, expected) => {
    const groups = dates.map((start_date) => ({ start_date }));
    expect(previewTrialStart(groups, lastEveningOfJune)).toBe(expected);
  });

  test('a start is in the future until midnight there', () => {
    expect(isFutureStart('2025-07-01', lastEveningOfJune)).toBe(true);
    expect(isFutureStart('2025-07-01', firstNightOfJuly)).toBe(false);
  });
});
