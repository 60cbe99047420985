/*
 * Checks the payment rules on plain objects, with no app or server. A helper fills in a succeeded
 * charge of 3000 cents, and a case overrides just the fields it is about.
 */
import type { AdminPayment } from '@/api-client';

import { enrollFailure, refundableCents, runningSubscriptionId } from './paymentRules';

const payment = (fields: Partial<AdminPayment>) =>
  ({ status: 'succeeded', amount_cents: 3000, ...fields }) as AdminPayment;

test.each<[Partial<AdminPayment>, number]>([
  [{}, 3000],
  [{ status: 'partially_refunded', refunded_amount_cents: 1000 }, 2000],
  [{ status: 'partially_refunded', refunded_amount_cents: 3000 }, 0],
  [{ amount_cents: 0 }, 0],
  [{ status: 'refunded' }, 0],
  [{ status: 'pending' }, 0],
  [{ status: 'failed' }, 0],
])('%j leaves %d cents to refund', (fields, cents) => {
  expect(refundableCents(payment(fields))).toBe(cents);
});

// A reason without its failure date counts as no failure. The date of one source is not paired
// with the reason of the other either: the third case gives an empty reason, not 'Ple'.
test.each<[Partial<AdminPayment>, string | null]>([
  [{ enroll_failed_reason: 'Ple' }, null],
  [
    { subscription_enroll_failed_at: '2026-11-01', subscription_enroll_failed_reason: 'Ple' },
    'Ple',
  ],
  [{ enroll_failed_at: '2026-11-01', subscription_enroll_failed_reason: 'Ple' }, ''],
])('the failed enrolment of %j is %j', (fields, reason) => {
  expect(enrollFailure(payment(fields))).toBe(reason);
});

test('a subscription that has ended takes no action', () => {
  expect(
    runningSubscriptionId(payment({ subscription_id: 4, subscription_alive: false })),
  ).toBeNull();
});
