/*
 * Checks the rules that turn payments into month groups, a row's line and the rows of the detail
 * sheet. Each test starts from the same plain payment and overrides only the fields it is about.
 * The expected texts are the Catalan ones that the user reads.
 */
import type { Payment } from '@/api-client';

import { groupByMonth, paymentDetails, paymentLine } from './paymentRules';

/**
 * Without a paid_at, the date falls back to created_at, 4 March 2025, which is why that day turns
 * up in the expected lines.
 */
function payment(fields: Partial<Payment>): Payment {
  return {
    id: 1,
    player_id: null,
    plan_name: null,
    kind: 'one_time',
    amount_cents: 3000,
    currency: 'eur',
    status: 'succeeded',
    applied_matricula_type: null,
    league_mode: null,
    refunded_amount_cents: 0,
    season_id: null,
    paid_at: null,
    created_at: '2025-03-04T10:00:00Z',
    ...fields,
  };
}

test('payments gather under the first appearance of their local month', () => {
  // Payment 3 is half past midnight on 1 March in local time. East of Greenwich its UTC text still
  // says February, so grouping by that text would misplace it. It also arrives after the February
  // payment, yet joins payment 1 under March.
  const months = groupByMonth([
    payment({ id: 1 }),
    payment({ id: 2, paid_at: '2025-02-10T10:00:00Z' }),
    payment({ id: 3, paid_at: new Date(2025, 2, 1, 0, 30).toISOString() }),
  ]);
  expect(months.map(({ label, payments }) => [label, payments.map(({ id }) => id)])).toEqual([
    ['Març 2025', [1, 3]],
    ['Febrer 2025', [2]],
  ]);
});

// The third case has an activity, so the kind takes the place of the plan 'Soci', and the
// session's date wins over the payment's.
test.each<[Partial<Payment>, string]>([
  [{}, '04/03/2025'],
  [{ player_name: 'Pau', plan_name: 'Campus' }, 'Pau · Campus · 04/03/2025'],
  [
    { activity_name: 'Club', plan_name: 'Soci', session_date: '2025-03-08' },
    'Pagament únic · 08/03/2025',
  ],
  [{ refunded_amount_cents: 1000 }, '04/03/2025 · Retornat 10,00 €'],
])('the line of %j is %p', (fields, line) => {
  expect(paymentLine(payment(fields))).toBe(line);
});

test('the detail leaves out what is missing, and a lone line item', () => {
  const kit = { name: 'Equipació', amount_cents: 500 };
  // The missing player, the zero refund and the single line item give no row, which leaves five.
  expect(paymentDetails(payment({ line_items: [kit] })).map(([label]) => label)).toEqual([
    'Concepte',
    'Tipus',
    'Import',
    'Estat',
    'Data',
  ]);

  const full = payment({
    applied_matricula_type: 'renewal',
    league_mode: 'carrera',
    schedule_names: ['Setmana 1 — Dl', 'Setmana 1 — Dc', 'Dimarts 18:00'],
    line_items: [{ name: 'Lliga', amount_cents: 2500 }, kit],
  });
  // The first five rows are those checked above. Two line items are enough to be listed, and the
  // two days of 'Setmana 1' fold into one entry.
  expect(paymentDetails(full).slice(5)).toEqual([
    ['Matrícula aplicada', 'Renovació'],
    ['Mode de joc', 'Carrera'],
    ['Inclou', 'Setmana 1 (2 dies)\nDimarts 18:00'],
    ['Lliga', '25,00 €'],
    ['Equipació', '5,00 €'],
  ]);
});
