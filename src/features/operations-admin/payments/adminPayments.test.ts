/*
 * Drives the payments screen in a started app with demo data, and checks both the texts on screen
 * and the requests sent. Small helpers do the searching and pick the payment to act on. Holding
 * back a response lets a test look at the screen between a tap and its answer; calling the
 * returned function lets the flow go on.
 */
import { fireEvent } from '@testing-library/react-native';

import { startApp, type App } from '@test/startApp';

import { PAYMENT, PLAYER, USER } from '../../../../demo-server/ids';

const LIST = '/admin/payments';
const GENERIC_ERROR = 'Hi ha hagut un error. Torna-ho a provar.';

/**
 * Types the text and then lets 300 ms pass, the same pause the page hook waits for before it takes
 * over a search. A shorter wait would leave the old search in force.
 */
async function search(app: App, text: string) {
  await app.type('admin-payments-search', text);
  await app.wait(300);
}

/** The screen narrowed to one child, with one of that child's payments. */
async function paymentsOf(name: string, match: Parameters<App['db']['payments']['first']>[0]) {
  // The match below runs over the app's payments table, not over the rows found, so the name and
  // the match must point at the same child.
  const app = await startApp('/admin/pagaments', { as: 'admin' });
  await search(app, name);
  const payment = app.db.payments.first(match);
  if (!payment) throw new Error('The demo holds no such payment.');
  return { app, ...payment };
}

test('a search starts from the first page, and the rows stay until it is answered', async () => {
  const app = await startApp('/admin/pagaments', { as: 'admin' });
  await app.press('Següents');
  await app.sees(/^21–40 de /);
  // Spaces trim to the search already in force, so the list stays on its second page and no
  // request goes out: the list of requests below has no entry for this step.
  await search(app, '  ');

  // With the answer held back, the 20 rows on screen can only be those of the old page.
  const release = app.hold('GET', LIST);
  await search(app, ' Bruno ');
  expect(app.all(/^payment-row-/)).toHaveLength(20);
  release();

  await app.sees('🔴 Cobrat sense plaça — El grup ja era ple');
  // The second page has offset 20. The third entry shows that the new search went out at offset 0,
  // without a try at the old page first, and that its outer spaces were trimmed.
  expect(app.requests('GET', LIST).map(({ query }) => query)).toEqual([
    { limit: '20', offset: '0' },
    { limit: '20', offset: '20' },
    { limit: '20', offset: '0', search: 'Bruno' },
  ]);
});

test('the detail tells who paid and how the enrolment went', async () => {
  const app = await startApp('/admin/pagaments', { as: 'admin' });

  await app.press(`payment-row-${PAYMENT.noPlace}`);

  expect(app.texts('admin-payment-detail')).toEqual(
    expect.arrayContaining([
      'Cristina Rovira Gil · cristina.rovira@example.com',
      '90,00 €',
      'succeeded',
      'Inscrit',
      'Sense plaça',
      expect.stringMatching(/^16\/11\/2026 · pagament únic · .+ · Grup ple$/),
    ]),
  );
  await app.seesNo('Reemborsat');
  await app.press('Tancar');
  await app.seesNo('admin-payment-detail');
});

test('a refund names only what is left to return, and a double tap sends one', async () => {
  const { app, id } = await paymentsOf('Pau Ferrer', { status: 'partially_refunded' });
  const button = await app.sees(`refund-${id}`);

  // Both taps land before the question is answered, yet the requests at the end must hold a single
  // refund.
  await fireEvent.press(button);
  await fireEvent.press(button);
  await app.sees(/^Es retornaran 8,00 € a Pau Ferrer Puig\./);
  await app.press('Retornar');

  await app.sees(/^8,00 € retornats\./);
  await app.seesNo(`refund-${id}`);
  await app.press('app-dialog-btn-0');
  await app.seesNo('app-dialog');
  expect(app.sent('POST', `${LIST}/${id}/refund`)).toEqual([{}]);
});

test('a refund cannot be repeated from a row found again, or one not yet reloaded', async () => {
  const { app, id } = await paymentsOf('Pau Ferrer', { status: 'partially_refunded' });
  // The refund stays in flight while two searches take the row away and bring it back, so the
  // disabled button shows that the busy state outlives the row.
  const answerRefund = app.hold('POST', /refund$/);
  await app.press(`refund-${id}`);
  await app.press('Retornar');

  await search(app, 'Arnau');
  await search(app, 'Pau Ferrer');
  expect(await app.sees(`refund-${id}`)).toBeDisabled();

  // The refund is answered before the list is. In between, the row still carries the old figures
  // and must stay disabled, or the same 8,00 € could be asked for again.
  const answerList = app.hold('GET', LIST);
  answerRefund();
  await app.sees(/^8,00 € retornats\./);
  await app.press('app-dialog-btn-0');
  expect(await app.sees(`refund-${id}`)).toBeDisabled();

  answerList();
  await app.seesNo(`refund-${id}`);
});

test('a refund that is cancelled sends nothing, and one that fails says so', async () => {
  const app = await startApp('/admin/pagaments', { as: 'admin' });
  app.fail('POST', /refund$/, 409, { message: 'charge_disputed' });

  await app.press(`refund-${PAYMENT.noPlace}`);
  await app.press('Cancel·lar');
  expect(app.sent('POST', /refund$/)).toEqual([]);

  await app.press(`refund-${PAYMENT.noPlace}`);
  await app.press('Retornar');
  await app.sees(GENERIC_ERROR);
});

test('a second injury discount warns that it replaces the first', async () => {
  const { app, id, subscription_id } = await paymentsOf('Arnau', { player_id: PLAYER.arnau });
  const path = `/admin/subscriptions/${subscription_id}/injury-discount`;
  // The search has just changed the rows, and the injury question is held back for a moment after
  // that. Without this wait the first press below would do nothing.
  await app.wait(1000);
  async function applyAndRead(outcome: string | RegExp) {
    await app.press(`injury-${id}`);
    await app.press('Aplicar');
    await app.sees(outcome);
    await app.press('app-dialog-btn-0');
  }

  await applyAndRead('Descompte per lesió aplicat.');
  expect(app.texts(`injury-${id}`)).toEqual(['Lesió ✓']);
  await app.sees(/posat el 18\/11\/2026: s'aplicarà al cobrament del 01\/12\/2026\.$/);
  await applyAndRead(/la nova l'ha substituïda/);
  expect(app.sent('POST', path)).toEqual([{}, {}]);

  for (const [status, text] of [
    [409, /durant la pausa d'estiu/],
    [400, 'No es pot aplicar el descompte a aquesta subscripció.'],
    [500, GENERIC_ERROR],
  ] as const) {
    app.fail('POST', path, status, 'raw');
    await applyAndRead(text);
  }
});

test.each<[string, (app: App) => Promise<void>]>([
  [
    'a reload',
    async (app) => {
      // Reversing the answer puts another payment in the same spot when the list loads again.
      app.edit<{ data: unknown[] }>('GET', LIST, ({ data }) => data.reverse());
      await app.comeBackLater();
    },
  ],
  ['a search', (app) => search(app, 'Arnau')],
])(
  'no injury discount is asked about for the payment that %s put under the finger',
  async (_, move) => {
    const app = await startApp('/admin/pagaments', { as: 'admin' });
    await app.sees(/^injury-/);
    await move(app);
    // Pressed right after the rows changed, so no question may appear; a second later the same
    // press does ask.
    await app.press(/^injury-/);
    await app.seesNo('app-dialog');
    await app.wait(1000);
    await app.press(/^injury-/);
    await app.sees('app-dialog');
  },
);

test('once the season is paused, the injury button only warns', async () => {
  const app = await startApp('/admin/pagaments', { as: 'admin' });

  await app.press('Pausar la temporada (estiu)');
  await app.press('Confirmar');
  await app.sees('Pausa encolada.');
  await app.press('app-dialog-btn-0');

  await search(app, 'Arnau');
  await app.press('Lesió');
  await app.sees(/^La subscripció està pausada/);
  expect(app.sent('POST', /injury-discount$/)).toEqual([]);
});

test('a refused transfer keeps its choice; another guardian with a card takes over', async () => {
  const { app, id } = await paymentsOf('Pau Ferrer', { player_id: PLAYER.pau });
  await app.press(`transfer-${id}`);
  expect(await app.sees('transfer-save')).toBeDisabled();
  await app.press('transfer-target');
  await app.seesNo(`transfer-target-option-${USER.family}`);
  // A guardian without a payment method can be chosen. The refusal comes from the server, and the
  // sheet stays open with its choice because closing is tied to success.
  await app.press('Toni Ferrer Vidal (sense mètode de pagament)');
  await app.press('Transferir');
  await app.sees('El nou titular no té cap mètode de pagament.');
  await app.press('app-dialog-btn-0');
  await app.sees('Toni Ferrer Vidal (sense mètode de pagament)');
  await app.press('Tancar');

  await search(app, 'Arnau');
  await app.press('Titular');
  await app.press('transfer-target');
  await app.press('Ricard Mestre Gual');
  await app.press('Transferir');

  await app.sees(/^Titular transferit\./);
  await app.seesNo('transfer-target');
  // Compares the last transfer sent, since the refused one went to an address of the same form.
  expect(app.sent('POST', /transfer-owner$/).at(-1)).toEqual({ new_user_id: USER.partnerWithCard });
});
