/*
 * Checks how several payment statuses become one, and how a payment entry is worded.
 */
import type { PaymentOverviewEntry } from '@/api-client';

import { paymentEntryLine, resumDePagaments } from './paymentState';

const entry = (status: string) => ({ kind: 'subscription', status }) as PaymentOverviewEntry;

// The first row shows that the overview wins even over a more pressing own status. A missing
// overview differs from an empty one: with an unknown own status it gives null, not 'none'.
test.each([
  [['current', 'pending'], 'overdue', 'pending'],
  [['granted', 'overdue', 'exempt'], null, 'overdue'],
  [['unheard-of'], 'exempt', 'exempt'],
  [[], 'unheard-of', 'none'],
  [null, 'granted', 'granted'],
  [null, 'unheard-of', null],
])('the overview %j with the own status %s sums up as %s', (statuses, payment_status, expected) => {
  const payment_overview = statuses && statuses.map(entry);
  expect(resumDePagaments({ id: 1, payment_status, payment_overview })).toBe(expected);
});

test('an entry tells its kind and its latest payment', () => {
  const latest_payment = { amount_cents: 950, status: 'succeeded', date: '2025-03-01' } as const;
  // The amount is in cents, so 950 reads as 9,50 €.
  expect(paymentEntryLine({ kind: 'one_time', status: 'current', latest_payment })).toBe(
    'Pagament únic · 9,50 € · Pagat · 01/03/2025',
  );
  expect(paymentEntryLine(entry('none'))).toBe('Quota recurrent · Cap pagament registrat');
});
