/*
 * Checks the admin screens when answers are late, lost or refused, or when the reload after a
 * write fails. The tests share one pattern: they hold, drop or fail a request by method and path,
 * act on the screen, then lift the obstacle. What they guard is that an old value is not offered
 * as current, a decision is not sent twice, a late answer does not close another screen, and a
 * lost answer is not told as a refusal.
 */
import { t } from '@/i18n';
import { json } from '@test/backEnd';
import { device } from '@test/fakes';
import { type App, startApp } from '@test/startApp';

import {
  CUSTOM_FIELD,
  GROUP,
  NIVELL,
  OBSERVATION,
  PLAN,
  PLAYER,
  priceId,
  WALLET,
} from '../../../demo-server/ids';

const { pau, pendingBoy, pendingGirl } = PLAYER;
const HUB = `/admin/jugadors/${pau}`;
const RECORD = `/players/${pau}`;
/**
 * Waited after a dropped load, until the screen has settled on its error, and after the drop is
 * lifted, until a later attempt has brought the data.
 */
const RETRIES_MS = 8000;
const RETRY = 'Tornar-ho a provar';

const start = (path: string) => startApp(path, { as: 'admin' });

/**
 * A save whose answer is still held has shown no alert yet, so a missing button is no error here.
 */
async function dismissAlert(app: App) {
  if (app.all("D'acord").length > 0) await app.press("D'acord");
}

/**
 * Finds the row through the data, as the last movement made by hand. With none, the id ends in
 * 'undefined' and the press finds no row.
 */
function manualMovement({ db }: App) {
  const movements = db.coinMovements.where({ wallet_id: WALLET.pau });
  return `coin-movement-${movements.findLast(({ origin }) => origin === 'manual')?.id}`;
}

/**
 * `open` gives what to press on `screen`, `field` is the text to change, and `list` is the GET
 * that brings the saved value back. `open` is a function because the movement's id is known only
 * once the app is running.
 */
const EDITORS = [
  {
    form: 'profile',
    screen: HUB,
    open: () => 'hub-edit-data',
    field: 'admin-edit-allergies',
    list: RECORD,
  },
  {
    form: 'comment',
    screen: `${HUB}/comentaris`,
    open: () => `comment-row-${OBSERVATION.pauPrivate}`,
    field: 'comment-body',
    list: `${RECORD}/observations`,
  },
  {
    form: 'movement',
    screen: HUB,
    open: manualMovement,
    field: 'coin-edit-note',
    list: `${RECORD}/wallet`,
  },
  {
    form: 'staff',
    screen: '/admin/staff',
    open: () => 'Marc Soler Vives',
    field: 'Bio (opcional)',
    list: '/admin/staff',
  },
  {
    form: 'own field',
    screen: '/admin/camps-jugador',
    open: () => `camp-row-${CUSTOM_FIELD.club}`,
    field: 'Opcional',
    list: '/admin/player-custom-fields',
  },
];

// The same two tests run for all these editors. They type the same text, so after reopening it
// tells the saved value from the old one.
describe.each(EDITORS)('the $form form', ({ screen, open, field, list }) => {
  async function save(app: App) {
    await app.press(open(app));
    await app.type(field, 'Cacauets');
    await app.press('Desar');
    await dismissAlert(app);
  }

  test('shows the load error, and no old value, after a save whose reload failed', async () => {
    const app = await start(screen);
    // Dropped before the save, so that the reload which the save asks for is the one that fails.
    const lift = app.drop('GET', list);
    await save(app);
    await app.press(open(app));
    // No save button means that the form is not offered. Opened on the old row, it would show the
    // old value, and the next save would write that back.
    await app.seesNo('Desar');
    await app.wait(RETRIES_MS);
    // Looked at again after the retries, since giving up on the load must not bring the old row
    // back either.
    await app.seesNo('Desar');

    lift();
    await app.press(RETRY);
    expect(await app.sees(field)).toHaveDisplayValue('Cacauets');
  });

  test('waits for its own save that is not answered yet', async () => {
    const app = await start(screen);
    // The pattern matches any path, so one line holds the PATCH of whichever form is under test.
    const release = app.hold('PATCH', /./);
    await save(app);
    // The form is closed under one of two labels. The anchors keep the pattern from matching a
    // longer text that contains one of them.
    await app.press(/^(Tancar|Cancel·lar)$/);
    await app.press(open(app));
    await app.seesNo('Desar');

    release();
    expect(await app.sees(field)).toHaveDisplayValue('Cacauets');
  });
});

test('a profile that was stored before its own fields failed is not undone by the next save', async () => {
  const app = await start(HUB);
  app.fail('PUT', `${RECORD}/custom-fields`, 422, { message: 'No vàlid.' });
  await app.press('hub-edit-data');
  await app.type('admin-edit-allergies', 'Cacauets');
  await app.type('admin-edit-custom-club_federat', 'CE Riera');
  // The first save stores the profile and then fails on the own fields; 'Cancel·lar' drops the
  // edits. The second save has no edits, so its allergies come from the loaded player, which must
  // have been read again despite the failure.
  await app.pressAll(['Desar', "D'acord", 'Cancel·lar', 'hub-edit-data', 'Desar']);
  expect(app.sent('PATCH', `/admin${RECORD}`)).toMatchObject([
    { allergies: 'Cacauets' },
    { allergies: 'Cacauets' },
  ]);
});

test('the labels go on from what was saved while their reload is slow, then from the server', async () => {
  const app = await start('/admin/camps-jugador');
  const release = app.hold('GET', '/admin/player-field-labels');
  await app.press('Camps del sistema');
  await app.type('etiqueta-label-position', 'Demarcació');
  await app.press('etiquetes-desar');
  // This save changes the visibility alone, but its body carries the label too. While the reload
  // is held, the label has to come from the save before it.
  await app.toggle('etiqueta-visible-position', false);
  await app.press('etiquetes-desar');
  expect(app.sent('PATCH', /labels/).at(-1)).toEqual({ label: 'Demarcació', is_visible: false });

  release();
  await app.settle();
  // A label that was neither stored nor typed here, so seeing it proves that the form follows the
  // server again.
  app.answer('GET', '/admin/player-field-labels', {
    data: [{ field_key: 'position', label: 'Lloc', is_visible: true }],
  });
  await app.comeBackLater();
  expect(await app.sees('etiqueta-label-position')).toHaveDisplayValue('Lloc');
  // Nothing is left to save once the earlier edits have given way to the server's values.
  expect(await app.sees('etiquetes-desar')).toBeDisabled();
});

test('a label that is put back after a save that may have been stored is saved too', async () => {
  const app = await start('/admin/camps-jugador');
  await app.press('Camps del sistema');
  const label = 'etiqueta-label-position';
  const original: string = (await app.sees(label)).props.value;
  // With the answer lost and the reload dropped, the form cannot know whether the new label was
  // stored. Putting the first label back must then count as a change; compared with the old list
  // it would look untouched and not be sent.
  const restore = [
    app.drop('GET', '/admin/player-field-labels'),
    app.loseAnswer('PATCH', /labels/),
  ];
  await app.type(label, 'Demarcació');
  await app.pressAll(['etiquetes-desar', "D'acord"]);
  for (const lift of restore) lift();
  await app.type(label, original);
  await app.press('etiquetes-desar');
  expect(app.sent('PATCH', /labels/)).toMatchObject([{ label: 'Demarcació' }, { label: original }]);
});

const CHOOSE_FEE = ['hub-matricula', 'matricula-type', 'matricula-type-option-renewal'];

// `first` opens a sheet and sends its write, and `second` opens the sheet again, on another row
// for comments and staff. `field` belongs to the sheet that must still be open at the end.
describe.each<{
  sheet: string;
  screen: string;
  write: ['POST' | 'PATCH', RegExp];
  first: string[];
  second: string[];
  field: string;
}>([
  {
    sheet: 'comment',
    screen: `${HUB}/comentaris`,
    write: ['PATCH', /observations/],
    first: [`comment-row-${OBSERVATION.pauPrivate}`, 'Desar'],
    second: [`comment-row-${OBSERVATION.pauTechnical}`],
    field: 'comment-body',
  },
  {
    sheet: 'coins',
    screen: HUB,
    write: ['POST', /movements$/],
    first: ['hub-coins', '+15', 'Aplicar'],
    second: ['hub-coins'],
    field: 'coin-note',
  },
  {
    sheet: 'fee',
    screen: HUB,
    write: ['POST', /matricula$/],
    first: [...CHOOSE_FEE, 'Marcar'],
    second: CHOOSE_FEE,
    field: 'matricula-type',
  },
  {
    sheet: 'staff',
    screen: '/admin/staff',
    write: ['PATCH', /staff/],
    first: ['Marc Soler Vives', 'Desar'],
    second: ['Eloi Farràs Munt'],
    field: 'Bio (opcional)',
  },
])('the $sheet sheet', ({ screen, write, first, second, field }) => {
  test.each([200, 422])('stays open at a late %i to its earlier opening', async (status) => {
    const app = await start(screen);
    // Resolved by hand, so that the first answer arrives when the second sheet is already open.
    const answer = Promise.withResolvers<Response>();
    app.intercept(...write, () => answer.promise);
    await app.pressAll(first);
    await app.press('Tancar');
    await app.pressAll(second);

    answer.resolve(json({}, status));
    await app.wait(1000);
    // A late refusal is still told, once, and a late success raises no error. Either way the sheet
    // must stay, because the answer belongs to the earlier opening.
    expect(app.all('Error')).toHaveLength(status === 200 ? 0 : 1);
    await app.sees(field);
  });
});

// The writes here succeed, but the data that would show it does not come back, so the screen goes
// on drawing what has already been decided.
describe('a decision whose reload fails', () => {
  const QUEUE = '/admin/players/pendents';
  const DISCARD = [`descartar-${pendingBoy}`, 'Descartar el perfil'];
  const level = (app: App) => `nivell-${pendingBoy}-${app.db.nivells.get(NIVELL.advanced).name}`;

  test.each([
    ['validated', [`validar-${pendingBoy}`, "D'acord"]],
    ['discarded', DISCARD],
  ])('a %s profile is not offered again, also on a later visit', async (_, decide) => {
    const app = await start('/admin');
    await app.go('/admin/validacions');
    const lift = app.drop('GET', QUEUE);
    await app.pressAll([level(app), ...decide]);
    await app.wait(RETRIES_MS);
    // Leaving and returning discards whatever the screen itself remembered, so the block has to be
    // kept outside it.
    await app.goBack();
    await app.go('/admin/validacions');
    // The validate button is also disabled without a level. Choosing one again makes sure that the
    // check below sees the decision and not a missing level.
    await app.press(level(app));

    expect(await app.sees(`validar-${pendingBoy}`)).toBeDisabled();
    expect(await app.sees(`descartar-${pendingBoy}`)).toBeDisabled();
    // The block is per profile: another child in the same queue can still be decided on.
    expect(await app.sees(`descartar-${pendingGirl}`)).toBeEnabled();

    lift();
    await app.wait(RETRIES_MS);
    await app.seesNo(`validacio-${pendingBoy}`);
  });

  test('a fee is not recharged twice', async () => {
    const app = await start(`/admin/jugadors/${PLAYER.nil}`);
    app.drop('GET', /recharge$/);
    await app.pressAll(['hub-matricula-recharge', 'Sí, afegir-ho a la propera quota', "D'acord"]);
    await app.wait(RETRIES_MS);
    expect(await app.sees('hub-matricula-recharge')).toBeDisabled();
  });

  test('a group is not assigned twice, before the reload or after it', async () => {
    const app = await start('/admin/staff');
    await app.press('Clara Domènech Ros');
    const lift = app.drop('GET', /schedules/);
    const assign = ['staff-grup', `staff-grup-option-${GROUP.aleviMonday}`, 'Assignar-li el grup'];
    // The whole sequence is pressed twice while the reload is dropped, and one request may leave.
    await app.pressAll([...assign, ...assign]);
    expect(app.requests('POST', /coach/)).toHaveLength(1);

    lift();
    await app.wait(RETRIES_MS);
    await app.seesNo('Assignar-li el grup');
  });

  test('coins are not given again on the old balance, but are on the new one', async () => {
    const app = await start(HUB);
    const lift = app.drop('GET', /wallet$/);
    const give = ['hub-coins', '+15', 'Aplicar'];
    // The second 'Aplicar' comes while the wallet on screen still has the old balance, so it must
    // send nothing.
    await app.pressAll([...give, "D'acord", ...give]);
    expect(app.sent('POST', /movements$/)).toHaveLength(1);

    lift();
    await app.wait(RETRIES_MS);
    // The sheet is still open with its amount chosen, so one press is enough once the new balance
    // is in.
    await app.press('Aplicar');
    expect(app.sent('POST', /movements$/)).toHaveLength(2);
  });
});

// `doFirst` changes the server behind a screen that is already loaded, so the action on it is
// refused. The refusal has to bring a reload that removes the outdated item.
describe('what somebody else did first shows once the server has refused', () => {
  test.each<[string, string, (app: App) => unknown, (string | RegExp)[], string]>([
    [
      'a validated profile',
      '/admin/validacions',
      ({ db }) => db.players.update(pendingBoy, { pending_validation: false }),
      [`descartar-${pendingBoy}`, 'Descartar el perfil'],
      `validacio-${pendingBoy}`,
    ],
    [
      'a discarded profile',
      '/admin/validacions',
      ({ db }) => db.players.remove(pendingBoy),
      [new RegExp(`^nivell-${pendingBoy}-`), `validar-${pendingBoy}`],
      `validacio-${pendingBoy}`,
    ],
    [
      'a recharged fee',
      `/admin/jugadors/${PLAYER.nil}`,
      ({ answer, fail }) => {
        // This case leaves the rows alone and sets the answers instead: the fee is no longer
        // chargeable, and the attempt gets a 409.
        answer('GET', /recharge$/, { data: { chargeable: false } });
        fail('POST', /recharge$/, 409, { reason: 'already_attached' });
      },
      ['hub-matricula-recharge', 'Sí, afegir-ho a la propera quota'],
      'hub-matricula-recharge',
    ],
  ])('%s', async (_, screen, doFirst, presses, gone) => {
    const app = await start(screen);
    // Seen first, so that its absence at the end is a result of the refusal.
    await app.sees(gone);
    doFirst(app);
    await app.pressAll([...presses, "D'acord"]);
    await app.seesNo(gone);
  });

  test('a group taken from a coach', async () => {
    const app = await start('/admin/staff');
    await app.press('Marc Soler Vives');
    const button = `staff-grup-treure-${GROUP.aleviMonday}`;
    // Lets the deletion happen and then swaps its answer for a 404, which is what the screen would
    // get if somebody else had removed the group first.
    app.intercept('DELETE', /schedule-coaches/, async (_, answer) => {
      await answer();
      return json({}, 404);
    });
    await app.pressAll([button, "D'acord"]);
    await app.seesNo(button);
  });
});

test('coins whose answer was lost are not reported as refused', async () => {
  const app = await start(HUB);
  app.drop('POST', /movements$/);
  await app.pressAll(['hub-coins', '+15', 'Aplicar']);
  await app.sees(/pot ser que s'hagi fet igualment/);
});

test('the hub of a profile that was discarded meanwhile no longer shows it', async () => {
  const app = await start(`/admin/jugadors/${pendingBoy}`);
  await app.go('/admin/validacions');
  await app.pressAll([`descartar-${pendingBoy}`, 'Descartar el perfil']);
  // The hub was loaded before the discard, so its data could still be at hand; it must show the
  // empty state instead.
  await app.go(`/admin/jugadors/${pendingBoy}`);
  await app.sees('Sense dades');
});

test('a validated profile can be edited while the queue fails to reload', async () => {
  const app = await start('/(app)');
  await app.go('/admin/validacions');
  // Only the queue is dropped. The player's own data still loads, and the edit form must not wait
  // for the queue.
  app.drop('GET', '/admin/players/pendents');
  const level = app.db.nivells.get(NIVELL.advanced).name;
  await app.pressAll([`nivell-${pendingBoy}-${level}`, `validar-${pendingBoy}`, "D'acord"]);
  await app.go(`/admin/jugadors/${pendingBoy}`);
  await app.pressAll(['hub-edit-data', 'Desar']);
  // Nothing was edited, so the level in the body comes from the player as loaded after the
  // validation.
  expect(app.sent('PATCH', /players/)).toMatchObject([{ nivell_id: NIVELL.advanced }]);
});

test.each([
  ['a profile', ['hub-edit-data', 'Desar']],
  [
    'a gift',
    [
      'hub-grant',
      `grant-plan-${PLAN.goalkeeping}`,
      `grant-price-${priceId(PLAN.goalkeeping)}`,
      `grant-schedule-${GROUP.keepersFriday}`,
      'grant-submit',
    ],
  ],
])('%s answered under another screen does not close that one', async (_, send) => {
  const app = await start(HUB);
  // Both writes are held in both cases, though each case sends just one of them.
  const releases = [app.hold('PATCH', /./), app.hold('POST', /grant$/)];
  await app.pressAll(send);
  await app.go('/(app)/agenda');
  for (const release of releases) release();
  await app.wait(1000);
  // A save that is answered goes back from its form. Here the form has been left, and that step
  // must not take the agenda away.
  await app.isAt('/agenda');
});

test('an import that was left takes no other meanwhile, and tells how it went', async () => {
  const app = await start('/admin');
  const release = app.hold('POST', /import$/);
  // The same import is pressed twice while the first is held, with the screen left in between, so
  // the block cannot depend on the screen staying open.
  for (const name of ['altes.xlsx', 'altes.xlsx']) {
    await app.go('/admin/importar');
    device.picks.push({ name, type: null });
    const group = `import-group-${GROUP.keepersFriday}`;
    await app.pressAll(['Escola La Riera', 'Conveni La Riera', group, 'import-file', 'Importar']);
    await app.goBack();
  }
  expect(app.requests('POST', /import$/)).toHaveLength(1);

  release();
  await app.sees(/3 altes creades correctament/);
});

// `path` holds the presses needed before the list matters: the groups come into play after a plan
// and a price. `none` is what an empty list would show, which would wrongly say that there is
// nothing to choose.
test.each<[RegExp, string[], string | RegExp]>([
  [/of-player/, [], /^sub-/],
  [/^\/plans$/, [], t('admin.grant.noPlans')],
  [
    /schedules$/,
    [`grant-plan-${PLAN.goalkeeping}`, `grant-price-${priceId(PLAN.goalkeeping)}`],
    t('admin.grant.noGroups'),
  ],
])('a gift does not take a failed load of %s for none', async (list, path, none) => {
  const app = await startApp(`${HUB}/regalar`, {
    as: 'admin',
    prepare: ({ fail }) => fail('GET', list, 403),
  });
  await app.pressAll(path);
  await app.sees(t('common.loadError'));
  await app.seesNo(none);
});

test('a fee type that the server has not taken is told with the validation', async () => {
  const app = await startApp('/admin/validacions', { as: 'admin' });
  const id = PLAYER.pendingBoy;
  const lift = app.fail('POST', /validar$/, 422, { message: 'Document repetit.' });
  // The fee is marked before the validation, so this type is on record although the validation is
  // then refused.
  await app.pressAll([new RegExp(`^nivell-${id}-`), `matricula-${id}-enrollment_new`]);
  await app.pressAll([`validar-${id}`, "D'acord"]);
  lift();
  await app.pressAll([`matricula-${id}-zero_matricula`, `validar-${id}`]);
  await app.sees('Perfil validat');
  // The second attempt chose another type, but the earlier mark stands, and the message must name
  // the one that will be charged.
  await app.sees(/«Alta nova» \(30,00 €\)/);
});

test('a new comment whose answer was lost is not reported as refused', async () => {
  const app = await startApp(`/admin/jugadors/${PLAYER.pau}/comentaris`, { as: 'admin' });
  // Without an answer the comment may have been stored, so the alert must say that no answer came
  // and not that it was refused.
  app.loseAnswer('POST', /observations$/);
  await app.press('Crear');
  await app.type('comment-body', 'Molt bé');
  await app.press('Desar');
  await app.sees(t('common.errorUnanswered'));
});
