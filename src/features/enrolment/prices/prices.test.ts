/*
 * Checks how prices are named, listed and discounted and how refusals are classified, on plain
 * data with no screen rendered. The builders give just the fields these rules need and cast plans
 * and prices to the full type, so a rule that starts reading another field finds it undefined. The
 * discount table passes a fixed day, which keeps expiry apart from the clock.
 */
import type { Discount, Plan, PlanPrice } from '@/api-client';

import { centsDescomptats } from './discount';
import { classifyEnrollBlock, coveringOptions, priceLabel, sellablePrices } from './priceRules';
import { totalAmbDescompte } from './totals';

const TODAY = '2026-11-18';

const price = (id: number, amount_cents: number, fields: Partial<PlanPrice> = {}) =>
  ({
    id,
    amount_cents,
    code: '1d',
    billing_interval: 'month',
    enrollment_mode: 'pick',
    ...fields,
  }) as PlanPrice;

const plan = (id: number, activity_id: number | null, prices: PlanPrice[], fields = {}) =>
  ({
    id,
    name: `Pla ${id}`,
    category: 'subscription_training',
    activity_id,
    prices,
    ...fields,
  }) as Plan;

const discount = (percent: number, fields = {}): Discount => ({
  percent,
  plan_price_id: null,
  expires_at: null,
  ...fields,
});

// `constructor` guards the lookup against names inherited from Object.prototype: an unknown code
// has to come back as itself. `default` and null take the plan's name instead.
test.each([
  ['3d', '3 dies a la setmana'],
  ['constructor', 'constructor'],
  ['default', 'Escola'],
  [null, 'Escola'],
])('the price code %s reads "%s"', (code, label) => {
  expect(priceLabel(code, 'Escola')).toBe(label);
});

test('a one-off plan sells all but its kit, and any other plan what gives groups', () => {
  const prices = [
    price(1, 900, { enrollment_mode: 'none' }),
    price(2, 300, { code: 'kit' }),
    price(3, 100),
  ];
  const sold = (category: string) =>
    sellablePrices(plan(1, 1, prices, { category })).map(({ id }) => id);

  // Cheapest first: of 100, 300 and 900 cents the one-off plan drops the 300 kit, while the other
  // drops the 900 price that gives no groups. The last check catches a sort done in place on the
  // plan's own array.
  expect(sold('one_time')).toEqual([3, 1]);
  expect(sold('subscription_training')).toEqual([3, 2]);
  expect(prices.map(({ id }) => id)).toEqual([1, 2, 3]);
});

describe('the options that cover an activity', () => {
  // Plans 2 and 3 share an activity, and 3 comes first because its cheapest price is 400 against
  // 500, although its other price is the dearest. Plans 4, 5 and 7 must stay out: already paid,
  // without groups, and for another activity.
  const plans = [
    plan(1, null, [price(10, 100)], { allowances: [{ activity_type_id: 4 }] }),
    plan(2, 5, [price(20, 900), price(21, 500)]),
    plan(3, 5, [price(30, 400), price(31, 950)]),
    plan(4, 5, [price(40, 1)], { already_paid: true }),
    plan(5, 5, [price(50, 1, { enrollment_mode: 'none' })]),
    plan(6, null, [price(60, 50)]),
    plan(7, 6, [price(70, 1)]),
  ];

  test.each([
    ['its own plans, then the combined ones of its type', 5, null, 4, [30, 31, 21, 20, 10]],
    ['every combined plan without a type', 5, null, null, [30, 31, 21, 20, 60, 10]],
    ['no combined plan at a school', 5, 2, 4, [30, 31, 21, 20]],
    ['nothing without an activity', null, null, 4, []],
  ])('%s', (_, activityId, schoolId, typeId, priceIds) => {
    const options = coveringOptions(plans, activityId, schoolId, typeId);
    expect(options.map(({ priceId }) => priceId)).toEqual(priceIds);
  });
});

// In the first row the reason contradicts the message and wins; the wording counts when no reason
// is given.
test.each([
  [409, { reason: 'no_subscription', message: 'límit de grups' }, 'no_subscription'],
  [409, { message: 'La subscripció ha arribat al límit de grups' }, 'plan_limit_reached'],
  [409, 'Cal una subscripció', 'no_subscription'],
  [409, 'subscripció blocked_by_payment', 'blocked_by_payment'],
  [409, { message: 7 }, null],
  [409, null, null],
  [422, { reason: 'no_subscription' }, null],
])('a refusal %i with %j is the block %s', (status, error, block) => {
  expect(classifyEnrollBlock({ response: { status, data: { error } } })).toBe(block);
});

// 999 cents at 15% for group 5, with picks 5, 5 and 6: the repeated pick counts once, so half the
// price is discounted, and 499.5 × 0.15 = 74.925 rounds to 75. Zero units count as one, and a
// discount still holds on the day it expires.
test.each([
  [4500, 1, discount(10), [], 450],
  [999, 0, discount(15), [], 150],
  [999, 1, discount(15, { schedule_ids: [5] }), [5, 5, 6], 75],
  [1500, 4, discount(25, { schedule_ids: [1, 2] }), [1, 2, 3], 1000],
  [5000, 1, discount(33, { schedule_ids: [7] }), [7, 8, 9], 550],
  [4500, 1, discount(100, { expires_at: TODAY, plan_price_id: 1 }), [], 4500],
  [4500, 1, discount(10, { expires_at: '2026-11-17' }), [], 0],
  [4500, 1, discount(10, { plan_price_id: 2 }), [], 0],
  [4500, 1, discount(10, { schedule_ids: [5] }), [], 0],
  [4500, 1, discount(-10), [], 0],
])('%i cents × %i with %j and the groups %j takes off %i', (cents, units, granted, picked, off) => {
  expect(centsDescomptats(granted, price(1, cents), units, picked, TODAY)).toBe(off);
});

test('a total charges weeks only on a weekly plan, at least one, and never discounts the kit', () => {
  const total = (weeks: number, isWeekly: boolean, code = '1d') =>
    totalAmbDescompte(price(1, 300, { code }), weeks, isWeekly, discount(10), []);

  expect([total(3, true), total(0, true), total(3, false), total(1, false, 'kit')]).toEqual([
    810, 270, 270, 300,
  ]);
});
