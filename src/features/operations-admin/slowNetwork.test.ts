/*
 * Checks that admin screens stay truthful when answers come late, out of order or not at all, or
 * when somebody else has changed the data first. Each test opens a screen with working requests,
 * then holds, drops, fails or rewrites chosen ones, and goes on pressing. The proof is either the
 * writes that were sent or what the screen shows. The order matters: a fault set up before the
 * screen has loaded would hit its first load instead of the later request.
 */
import { t } from '@/i18n';
import { type App, startApp } from '@test/startApp';

import { PAYMENT, RECOVERY_REQUEST } from '../../../demo-server/ids';

/**
 * Long enough for the repeated attempts at a dropped reload to be over.
 */
const UNTIL_RETRIES_END_MS = 8000;
const OK = "D'acord";

const PARAMETERS = '/admin/config-parameters';
const MONTHS = `${PARAMETERS}/season_pause_months`;
const { checkBrokeDown, validated } = RECOVERY_REQUEST;

/**
 * Starts on another admin screen and moves on from there, so that a test can go back, leave the
 * tested screen and visit it again.
 */
async function open(path: string) {
  const app = await startApp('/admin/configuracio', { as: 'admin' });
  await app.go(path);
  return app;
}

// Runs every test in the block twice: once with the reload left pending, once with it failing.
describe.each(['hold', 'drop'] as const)('when the reload does not come (%s)', (how) => {
  const bonus = ['monthly-member-7', 'monthly-grant'];

  // `first` carries out the write, and `again` is what a user would press next on a screen that
  // still shows the old data.
  test.each([
    {
      write: 'the monthly bonus',
      path: '/admin/monedes',
      list: '/admin/coins/monthly-bonus',
      first: [...bonus, OK],
      again: bonus,
    },
    {
      write: 'a refund',
      path: '/admin/pagaments',
      list: '/admin/payments',
      first: [`refund-${PAYMENT.noPlace}`, 'Retornar', OK],
      again: [`refund-${PAYMENT.noPlace}`],
    },
    {
      write: 'a decision',
      path: `/admin/recuperacions/${checkBrokeDown}`,
      list: `/recovery-requests/${checkBrokeDown}`,
      first: ['Aprovar manualment'],
      again: ['Confirmar rebuig'],
    },
    {
      write: 'a deleted holiday',
      path: '/admin/festius',
      list: '/admin/holidays',
      first: ['holiday-row-1-delete', OK],
      again: ['holiday-row-1-delete'],
    },
  ])('$write is not sent again, on this visit or the next', async ({ path, list, ...presses }) => {
    const app = await open(path);
    // Set only after the screen has loaded, so it is the reload after the write that fails to
    // come.
    app[how]('GET', list);
    // Forgets the requests made so far, so that the count at the end covers only what the presses
    // below send.
    app.log.length = 0;
    await app.pressAll(presses.first);
    await app.wait(UNTIL_RETRIES_END_MS);
    await app.pressAll(presses.again);
    // The second visit could start again from the old cached list, so the same presses are tried
    // there too.
    await app.goBack();
    await app.go(path);
    await app.pressAll(presses.again);
    await app.seesNo('app-dialog');
    // Exactly one: the first write went out, and neither later attempt added another.
    expect(app.log.filter(({ method }) => method !== 'GET')).toHaveLength(1);
  });

  test('a request that has had its options is offered no others', async () => {
    const app = await open(`/admin/recuperacions/${validated}`);
    app[how]('GET', `/recovery-requests/${validated}`);
    // Searching, choosing a candidate and proposing it uses up the request's one round of options;
    // a later search must not bring the propose button back.
    await app.pressAll(['Buscar sessions candidates', /^recovery-candidate-/, 'recovery-propose']);
    await app.wait(UNTIL_RETRIES_END_MS);
    await app.press('Buscar sessions candidates');
    await app.seesNo('recovery-propose');
  });

  test.each([
    ['/admin/festius', '/admin/holidays', 'holiday-row-2', 'holiday-name'],
    ['/admin/clubs', '/admin/clubs', 'club-row-1', 'Ex: CF Tavmir'],
  ])('the sheet of %s does not open on the old row', async (path, list, row, field) => {
    const app = await open(path);
    await app.press(row);
    await app.type(field, 'Nom nou');
    const recover = app[how]('GET', list);
    // The row is pressed right after the save, while the list still holds the old name.
    await app.pressAll(['Desar', row]);
    await app.seesNo('Desar');

    // Once the reload arrives, the sheet shows the new name with no further press.
    recover();
    await app.wait(UNTIL_RETRIES_END_MS);
    expect(await app.sees(field)).toHaveDisplayValue('Nom nou');
  });

  test('the parameters do not open on their old values', async () => {
    const app = await open('/admin/parametres');
    const recover = app[how]('GET', PARAMETERS);
    // Leaves straight after choosing June, so the next visit finds the reload still pending.
    await app.pressAll(['Jun', 'Enrere']);
    await app.go('/admin/parametres');
    await app.seesNo('Set');

    recover();
    await app.wait(UNTIL_RETRIES_END_MS);
    await app.press('Set');
    // June and September join the stored July and August. Had the screen opened on its old values,
    // June would be missing and the body would be [7, 8, 9].
    expect(app.sent('PUT', MONTHS).at(-1)).toEqual({ value: [6, 7, 8, 9] });
  });
});

// Each case gives its name, the path, what the other person does, the presses that try the same
// thing, and what must then disappear.
test.each<[string, string, (app: App) => unknown, string[], string]>([
  [
    'a refund',
    '/admin/pagaments',
    ({ db }) => db.payments.update(PAYMENT.noPlace, { status: 'refunded' }),
    [`refund-${PAYMENT.noPlace}`, 'Retornar'],
    `refund-${PAYMENT.noPlace}`,
  ],
  [
    'a decision',
    `/admin/recuperacions/${checkBrokeDown}`,
    ({ db, fail }) => {
      // The stored status changes and the review itself is answered with a conflict, so the screen
      // has to fetch the request again to learn the outcome.
      db.recoveryRequests.update(checkBrokeDown, { status: 'admin_rejected' });
      fail('PATCH', /review$/, 409);
    },
    ['Aprovar manualment'],
    'Aprovar manualment',
  ],
  [
    'a deleted holiday',
    '/admin/festius',
    ({ db }) => db.holidays.remove(1),
    ['holiday-row-1-delete'],
    'holiday-row-1',
  ],
  [
    'a deleted record',
    '/admin/seus',
    ({ db }) => db.locations.remove(3),
    ['location-row-3-delete', 'Eliminar'],
    'location-row-3',
  ],
])('%s that somebody else made first shows once refused', async (_, path, doFirst, ...rest) => {
  const [presses, gone] = rest;
  const app = await open(path);
  // Makes sure that the old state is on screen before the other person acts; otherwise its absence
  // at the end would prove nothing.
  await app.sees(gone);
  doFirst(app);
  await app.pressAll([...presses, OK]);
  await app.seesNo(gone);
});

test.each([
  ['/admin/monedes', ['league-amount'], ['league-apply']],
  ['/admin/notificacions', ['notif-title', 'notif-body'], ['notif-send-btn', 'Enviar']],
  ['/admin/pagaments', [], [`refund-${PAYMENT.noPlace}`, 'Retornar']],
])('what %s sent without an answer is not reported as refused', async (path, fields, send) => {
  const app = await open(path);
  // No answer does not mean that nothing happened, so the message must say that it may have been
  // done all the same.
  app.drop('POST', /(movements|send|refund)$/);
  for (const field of fields) await app.type(field, '50');
  await app.pressAll(send);
  await app.sees(/pot ser que s'hagi fet igualment/);
});

test('a saved month outlasts a list asked for before it, and a later refusal', async () => {
  const app = await open('/admin/parametres');
  const answers: (() => void)[] = [];
  app.intercept('GET', PARAMETERS, async (_, answer) => {
    // The answer is taken now and delivered later, so it shows the parameters as they were when
    // the list was asked for.
    const asItWasAsked = await answer();
    return new Promise((resolve) => answers.push(() => resolve(asItWasAsked)));
  });
  // The switch's save asks for a list before June is saved; releasing that older list next must
  // not take June away.
  await app.pressAll(['param-switch-club_pause_enabled', 'Jun']);
  answers[0]?.();
  await app.settle();

  const lift = app.fail('PUT', MONTHS, 422);
  await app.pressAll(['Gen', OK]);
  lift();
  await app.press('Set');
  // June has outlasted the older list, and the refused January has left no trace.
  expect(app.sent('PUT', MONTHS).at(-1)).toEqual({ value: [6, 7, 8, 9] });
});

test('a double tap deletes one holiday', async () => {
  const app = await open('/admin/festius');
  await app.press(/^holiday-row-\d+-delete$/);
  await app.wait(200);
  // The pattern fits any holiday, so a second tap that landed on a neighbouring row would be
  // counted too.
  await app.press(/^holiday-row-\d+-delete$/);
  expect(app.requests('DELETE', /holidays/)).toHaveLength(1);
});

test.each([
  ['/admin/monedes', ['league-amount'], ['league-apply']],
  ['/admin/notificacions', ['notif-title', 'notif-body'], ['notif-send-btn', 'Enviar']],
])('what is typed at %s during a slow send is not erased by it', async (path, fields, send) => {
  const app = await open(path);
  const answer = app.hold('POST', /(movements|send)$/);
  for (const field of fields) await app.type(field, '50');
  await app.pressAll(send);
  // Typed while the send is pending: clearing the form on success must not wipe this newer text.
  for (const field of fields) await app.type(field, '75');

  answer();
  await app.settle();
  for (const field of fields) expect(await app.sees(field)).toHaveDisplayValue('75');
});

test('months answered out of order go on from the last choice', async () => {
  const app = await open('/admin/parametres');
  // With no reload to put things right, the next choice rests on the saves' answers alone.
  app.hold('GET', PARAMETERS);
  const first = Promise.withResolvers<void>();
  // June is stored at once but its answer waits until September has been chosen. That late answer
  // knows nothing of September, yet January must be added to all four months.
  const lift = app.intercept('PUT', MONTHS, async (_, answer) => {
    const stored = await answer();
    return first.promise.then(() => stored);
  });
  await app.press('Jun');
  lift();
  await app.press('Set');
  first.resolve();
  await app.settle();
  await app.press('Gen');
  expect(app.sent('PUT', MONTHS).at(-1)).toEqual({ value: [1, 6, 7, 8, 9] });
});

test('a month saved while the screen was covered is still there for the next choice', async () => {
  const app = await open('/admin/parametres');
  const answer = app.hold('PUT', MONTHS);
  await app.press('Jun');
  await app.go('/admin/arees');
  // The answer arrives while another screen lies on top. Reloads are then held, so June can only
  // come from that answer.
  await app.letThrough(answer);
  app.hold('GET', PARAMETERS);
  await app.goBack();
  await app.press('Set');
  expect(app.sent('PUT', MONTHS).at(-1)).toEqual({ value: [6, 7, 8, 9] });
});

test('a broadcast answered after its screen was left says that it went out', async () => {
  const app = await open('/admin/notificacions');
  const answer = app.hold('POST', /send$/);
  for (const field of ['notif-title', 'notif-body']) await app.type(field, 'Avís');
  // Leaves the screen before the answer, which must still be announced elsewhere.
  await app.pressAll(['notif-send-btn', 'Enviar', 'Enrere']);
  answer();
  await app.sees(t('admin.notifications.sent'));
});

test('a delete link that has just slid under the finger asks nothing', async () => {
  const app = await startApp('/admin/seus', { as: 'admin' });
  await app.press('location-row-3');
  await app.type('Ex: Camp Municipal', 'Pati');
  // A colleague's new record, which the list shows first.
  app.edit<{ id: number; name: string }[]>('GET', '/admin/locations', (rows) => {
    // The new first row pushes the others down, so a finger aimed at one row may meet another's
    // delete link. A press this soon after the move must open no dialog.
    rows.unshift({ ...rows[0], id: 99, name: 'Annex' });
  });
  await app.press('Desar');
  await app.sees('location-row-99');
  await app.press('location-row-1-delete');
  await app.seesNo('app-dialog');
});

test.each([
  ['/admin/escoles', '/admin/schools', "Nom de l'escola"],
  ['/admin/camps-jugador', '/admin/player-custom-fields', 'Nom del camp (ex: Alçada)'],
])('%s: a new record whose answer was lost says that it may exist', async (page, api, name) => {
  const app = await startApp(page, { as: 'admin' });
  // The record may have been stored although no answer came, so a plain failure message would
  // invite a duplicate.
  app.loseAnswer('POST', api);
  await app.press('Crear');
  await app.type(name, 'Els Arcs');
  await app.press('Desar');
  await app.sees(t('common.errorUnanswered'));
});
