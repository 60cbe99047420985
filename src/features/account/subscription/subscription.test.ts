/*
 * Walks through a family's dealings with one subscription in the running app, from changing the
 * plan to cancelling and resuming, along with refusals, discounts and wrong links. Tests prepare
 * the state either in the demo database or by editing the answer to the list request, then press
 * buttons by test id or by their Catalan label. They check the messages, and often also the
 * requests that were sent.
 */
import type { Subscription } from '@/api-client';
import { startApp, type App } from '@test/startApp';

import { GROUP, PLAN, priceId, SUBSCRIPTION } from '../../../../demo-server/ids';

const ID = SUBSCRIPTION.pauTraining;
const SCREEN = `/(app)/compte/subscripcio/${ID}`;
const RESOURCE = `/subscriptions/${ID}`;

/**
 * Lays the fields over every subscription in the list's answer. The demo database keeps its own
 * values, so a later action is still judged by those.
 */
function startWith(fields: Partial<Subscription>) {
  return startApp(SCREEN, {
    as: 'family',
    prepare: ({ edit }) =>
      edit<{ data: Subscription[] }>('GET', '/subscriptions', ({ data }) =>
        data.forEach((subscription) => Object.assign(subscription, fields)),
      ),
  });
}

/**
 * Expects the cancellation sheet to be open already. The first press opens the list of reasons,
 * since the save button stays disabled without one.
 */
async function cancelFor(app: App, reason: string) {
  await app.press('end-reason');
  await app.press(reason);
  await app.press('Confirmar baixa');
}

/**
 * Waits for the message before closing its dialog, so a wrong message fails here and not some
 * steps later.
 */
async function acknowledge(app: App, message: string) {
  await app.sees(message);
  await app.press("D'acord");
}

test('a family changes plan, drops the change, cancels and resumes', async () => {
  const app = await startApp(SCREEN, { as: 'family' });
  await app.press('detail-change-plan');
  await app.press(`plan-choice-${priceId(PLAN.training, 1)}`);
  // With no group chosen yet, this attempt ends in a message. The single body expected further
  // down shows that nothing was sent for it.
  await app.press('Confirmar el canvi');
  await acknowledge(app, 'Has de triar quin grup vols conservar abans de continuar.');
  await app.press(`keep-group-${GROUP.aleviWednesday}`);
  await app.press('Confirmar el canvi');
  // The label is that of the button and of the dialog's confirmation alike: the first press asks,
  // the second agrees.
  await app.press('Confirmar el canvi');
  expect(app.sent('POST', `${RESOURCE}/change-plan`)).toEqual([
    { new_plan_price_id: priceId(PLAN.training, 1), keep_schedule_id: GROUP.aleviWednesday },
  ]);
  await acknowledge(app, 'El nou pla serà efectiu el 01/12/2026.');
  await app.sees('Canvi a: Escola de futbol (39,00 €/mes)');

  await app.press('cancel-pending-change');
  await app.press('Anul·lar el canvi');
  await acknowledge(app, 'Canvi anul·lat');
  await app.seesNo('detail-pending-change');

  await app.press('detail-cancel');
  await cancelFor(app, 'Pausa de temporada');
  expect(app.sent('DELETE', RESOURCE)).toEqual([{ end_reason: 'season_pause' }]);
  await app.sees(/seguirà activa fins al final del període/);
  await acknowledge(app, 'Baixa registrada');
  // The bracketed date at the end comes from withPeriodEnd.
  expect(await app.sees('detail-cancel-scheduled')).toHaveTextContent(/\(01\/12\/2026\)$/);

  await app.press('detail-resume');
  await app.press('Continuar amb el servei');
  await acknowledge(app, 'Baixa anul·lada');
  // The next charge is announced only while the subscription is neither leaving nor ended, so the
  // row's return shows that the end_reason has been cleared.
  await app.sees('Proper cobrament');
});

test('a double tap asks once, so the change cannot be confirmed twice', async () => {
  const app = await startWith({ end_reason: 'switched' });
  await app.press('detail-resume');
  // The second press comes while the first one's question is open. One confirmation must then
  // leave no dialog behind and exactly one request.
  await app.press('detail-resume');
  await app.press('Continuar amb el servei');
  await acknowledge(app, 'Baixa anul·lada');
  await app.seesNo('app-dialog');
  expect(app.requests('POST', `${RESOURCE}/resume`)).toHaveLength(1);
});

test('a cancellation that takes effect at once says so, and announces no further charge', async () => {
  const app = await startApp(SCREEN, {
    as: 'family',
    // A plan billed outside the gateway has no paid period to wait for, which is why the sheet
    // shows the hint for an immediate end.
    prepare: ({ db }) => db.plans.update(PLAN.training, { billing_type: 'external' }),
  });
  await app.press('detail-cancel');
  await app.sees(/ARA MATEIX/);
  await cancelFor(app, 'Ho deixa');
  await acknowledge(app, 'La subscripció ha quedat tancada i el jugador ha sortit del grup.');
  await app.sees('Cancel·lada');
  await app.seesNo('Proper cobrament');
});

test('a refused cancellation keeps its sheet, which starts afresh when reopened', async () => {
  const app = await startWith({ future_club_bookings_count: 2 });
  app.fail('DELETE', RESOURCE, 409, { message: 'Hi ha un rebut pendent.' });
  await app.press('detail-cancel');
  await app.sees(/perdràs 2 reserva\(es\).+\(01\/12\/2026\)$/);
  await cancelFor(app, 'Fi del servei');
  await acknowledge(app, 'Hi ha un rebut pendent.');
  // The refusal keeps the chosen reason, so the family can try again at once. After closing and
  // reopening, the reason is gone and the button is disabled.
  expect(await app.sees('cancel-confirm')).toBeEnabled();

  await app.press('cancel-sheet-backdrop');
  await app.press('detail-cancel');
  expect(await app.sees('cancel-confirm')).toBeDisabled();
});

test('a subscription that the academy has ended meanwhile shows so once a change is refused', async () => {
  const app = await startApp(SCREEN, { as: 'family' });
  // Changed behind the app's back, after the list was loaded, so the cancel button is still
  // offered. The refused request has to bring in the new state, in which ended_at hides the
  // button.
  app.db.subscriptions.update(ID, { status: 'canceled', ended_at: '2026-11-18T09:00:00Z' });
  await app.press('detail-cancel');
  await cancelFor(app, 'Ho deixa');
  await acknowledge(app, "No s'ha trobat el que busques.");
  await app.seesNo('detail-cancel');
});

// The full price is expected at each discount. At 0 there is no discount line, so the first text
// found is undefined.
test.each([
  [100, "Activitat regalada per l'acadèmia · no es cobra res"],
  [25, "Amb un 25 % de descompte de l'acadèmia"],
  [0, undefined],
])('a discount of %i reads %p', async (discount_percent, text) => {
  const app = await startWith({ discount_percent });
  await app.sees('62,00 €/mes');
  expect(app.texts('sub-granted')[0]).toBe(text);
});

test('an invoice address that is not a web page is never opened', async () => {
  // The past_due status brings up the overdue notice with its pay button; the address with a tel:
  // scheme must then lead to the error text.
  const app = await startWith({ status: 'past_due', hosted_invoice_url: 'tel:600000000' });
  await app.press('detail-pay-now');
  await app.sees('Hi ha hagut un error. Torna-ho a provar.');
});

// One id is not a number and the other belongs to no subscription of the family; the detail and
// the plan form answer both with the same text.
test.each(['subscripcio/abc', 'canviar-pla/9999'])('%s is not found', async (path) => {
  const app = await startApp(`/(app)/compte/${path}`, { as: 'family' });
  await app.sees("No s'ha trobat la subscripció.");
});
