/*
 * Opens the club page against a back end with fixed answers and compares the words in each card
 * with the expected line. The three activities differ in what they lack, and the three plans in
 * how many prices they hold.
 */
import { startApp } from '@test/startApp';

/**
 * A null schedule stays null, while an empty object still gets the default hours, which makes an
 * activity with hours but no day or prices.
 */
function activity(id: number, schedule: object | null, seatCents: number | null) {
  return {
    id,
    name: 'Partits',
    activity_type: { label: 'Sessió' },
    schedule: schedule && { start_time: '18:00', end_time: '19:00', ...schedule },
    plus_plan: { price_cents: seatCents },
  };
}

test('each activity shows its day and prices, and each plan its first price', async () => {
  const yearly = { amount_cents: 15000, billing_interval: 'year' };
  const monthly = { amount_cents: 1500, billing_interval: 'month' };
  const app = await startApp('/club', {
    prepare(backEnd) {
      backEnd.answer('GET', '/public/club/activities', [
        activity(1, { day_of_week: 2, member_price_cents: 0, non_member_price_cents: 0 }, 4500),
        activity(2, {}, null),
        activity(3, null, 4500),
      ]);
      backEnd.answer('GET', '/public/plans', [
        { id: 1, name: 'Mensual', prices: [monthly] },
        { id: 2, name: 'Anual', prices: [yearly, monthly] },
        { id: 3, name: 'Convidat', prices: [] },
      ]);
    },
  });
  // Texts without an ASCII letter, digit or underscore are dropped before the rest are joined.
  const wordsOf = (id: string) =>
    app
      .texts(id)
      .filter((text) => /\w/.test(text))
      .join(' | ');

  await app.sees('pub-activity-1');
  // A price of 0 differs from a missing one: a member reads "Gratuït" for 0, but is pointed to a
  // subscription when there is no price.
  expect([1, 2, 3].map((id) => wordsOf(`pub-activity-${id}`))).toEqual([
    'Partits | SESSIÓ | Dt 18:00–19:00 | Soci: Gratuït | No soci: 0,00 € | Plaça Fixa: 45,00 €/mes',
    'Partits | SESSIÓ | 18:00–19:00 | Soci: Amb subscripció mensual | Només socis',
    'Partits | SESSIÓ',
  ]);
  expect([1, 2, 3].map((id) => wordsOf(`pub-plan-${id}`))).toEqual([
    'Mensual | 15,00 €/mes',
    'Anual | 150,00 €',
    'Convidat',
  ]);
});
