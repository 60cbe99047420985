/*
 * Checks the pure rules on subscriptions without starting the app. Each case lays a few fields
 * over one base subscription, active and billed monthly, and compares the flags or texts that come
 * out. The tables therefore list just what differs from that base.
 */
import type { Subscription } from '@/api-client';

import {
  detailElements,
  isSubscriptionInOrder,
  isSubscriptionOverdue,
  pendingTargetText,
  priceLine,
} from './subscriptionRules';

const PRICE = { id: 1, code: '1d', amount_cents: 4500, billing_interval: 'month' };
/**
 * Without a billing interval the price is not monthly, which takes away the next charge and the
 * change of plan.
 */
const ONE_OFF = { plan_price: { ...PRICE, billing_interval: null } };

function subscription(fields: Partial<Subscription>): Subscription {
  return {
    id: 1,
    player_id: 7,
    plan_price: PRICE,
    status: 'active',
    billing_type: 'stripe',
    current_period_end: null,
    paused_until: null,
    ended_at: null,
    end_reason: null,
    pending_price_id: null,
    pending_effective_date: null,
    injury_discount_applied_at: null,
    created_at: '2026-09-01',
    ...fields,
  };
}

// The names must stand in the order of the keys that detailElements returns, because the test
// joins them as they come. A trial with an end_reason counts as leaving: it loses the trial
// notice, the next charge and the cancel button, but can still change plan.
test.each<[Partial<Subscription>, string]>([
  [{}, 'nextCharge changePlan cancel'],
  [ONE_OFF, 'cancel'],
  [{ status: 'paused' }, 'nextCharge cancel'],
  [{ status: 'trialing', pending_price_id: 2 }, 'nextCharge trial pendingChange changePlan cancel'],
  [{ status: 'trialing', end_reason: 'switched' }, 'scheduledCancellation changePlan'],
  [{ managed_by_academy: true }, 'nextCharge managedNotice'],
  [{ managed_by_academy: true, end_reason: 'admin' }, 'scheduledCancellation managedNotice'],
  [{ status: 'canceled', end_reason: 'admin', ended_at: '2026-11-01', pending_price_id: 2 }, ''],
])('the detail of %j shows %p', (fields, expected) => {
  const shown = Object.entries(detailElements(subscription(fields))).filter(([, shows]) => shows);
  expect(shown.map(([name]) => name).join(' ')).toBe(expected);
});

// Overdue and in order are not opposites: an unknown status is neither. Two failed payments make
// the active base subscription overdue.
test.each<[Partial<Subscription>, boolean, boolean]>([
  [{ status: 'paused' }, false, true],
  [{ failed_payment_count: 2 }, true, false],
  [{ status: 'unpaid' }, true, false],
  [{ status: 'unheard_of' }, false, false],
])('%j is overdue: %p, in order: %p', (fields, overdue, inOrder) => {
  expect(isSubscriptionOverdue(subscription(fields))).toBe(overdue);
  expect(isSubscriptionInOrder(subscription(fields))).toBe(inOrder);
});

// 4500 cents read as 45,00 €. Without a price the line is empty, and a pending plan without an
// amount gets a dash.
test('a price that is not known is never written as zero', () => {
  expect(priceLine(subscription(ONE_OFF))).toBe('45,00 € · pagament únic');
  expect(priceLine(subscription({ plan_price: null }))).toBe('');
  expect(pendingTargetText(subscription({ pending_plan_name: 'Escola' }))).toBe(
    'Canvi a: Escola (— €/mes)',
  );
});
