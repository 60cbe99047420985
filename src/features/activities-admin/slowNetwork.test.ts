/*
 * Tests the admin screens when answers come late, fail or never arrive. Requests are held, dropped
 * or intercepted at chosen moments, the user goes on typing, leaving or tapping meanwhile, and the
 * tests then check what is shown and what was sent. The order of steps matters: a hold placed
 * before the page opens catches its first load, and one placed afterwards catches only what the
 * user's next action sets off.
 */
import { screen } from '@testing-library/react-native';

import { t } from '@/i18n';
import { json } from '@test/backEnd';
import { device } from '@test/fakes';
import { type App, startApp } from '@test/startApp';

import { ACTIVITY, GROUP, LOCATION, PLAN, priceId } from '../../../demo-server/ids';

const ACTIVITY_PAGE = `/admin/activitats/${ACTIVITY.training}`;
const ACTIVITY_API = `/admin/activities/${ACTIVITY.training}`;
const GROUP_PAGE = `${ACTIVITY_PAGE}/schedules/${GROUP.aleviMonday}`;
const GROUP_API = `${ACTIVITY_API}/schedules/${GROUP.aleviMonday}`;
const PREVIEW_API = /end-date-preview$/;
const PLAN_API = `/admin/plans/${PLAN.combo}`;
const PRICE = `price-row-${priceId(PLAN.combo, 1)}`;
const MAX_ENROLLMENTS = t('admin.activityDetail.maxEnrollmentsPlaceholder');
/**
 * Waited where a dropped request must have used up its retries before the outcome is checked.
 */
const RETRIES_MS = 8000;

const start = (path: string) => startApp(path, { as: 'admin' });

/**
 * Starts without subscriptions to the plan, so that its rows can be edited and deleted for real.
 */
const startAtPlan = () =>
  startApp(`/admin/cataleg/${PLAN.combo}`, {
    as: 'admin',
    prepare: ({ db }) => db.subscriptions.removeWhere({ plan_id: PLAN.combo }),
  });

/**
 * The picker belongs to the device and not to the screen, so it has to be opened before a day can
 * be chosen.
 */
async function pickEndDate(app: App, day: string) {
  await app.press('date-end');
  await device.pickDate(day);
}

// Both forms must behave alike, so each test runs on the two pages with their own placeholders,
// inputs and save buttons.
describe.each([
  ['an activity', ACTIVITY_PAGE, ACTIVITY_API, 'Nom', MAX_ENROLLMENTS, 'Desar'],
  ['a group', GROUP_PAGE, GROUP_API, 'Ex: Entrenos dilluns', 'input-max-players', 'save-schedule'],
])('the form of %s', (_, page, api, namePlaceholder, maxInput, saveButton) => {
  // Looked up anew on each use, because the field may have been rendered again since.
  const nameInput = () => screen.getByPlaceholderText(namePlaceholder);

  test('keeps what is typed while its save and reload are on their way', async () => {
    const app = await start(page);
    const release = app.hold('PATCH', api);
    await app.type(nameInput(), 'Primer');
    await app.press(saveButton);
    // Typed while the first save is still held, so neither its answer nor the reload that follows
    // may put "Primer" back.
    await app.type(nameInput(), 'Segon');
    await app.letThrough(release);
    await app.press("D'acord");
    expect(nameInput()).toHaveDisplayValue('Segon');
  });

  test('keeps what was saved while its screen was covered', async () => {
    const app = await start(page);
    const answer = app.hold('PATCH', api);
    await app.type(nameInput(), 'Nom nou');
    await app.press(saveButton);
    await app.go('/admin/arees');
    await app.letThrough(answer);
    await app.press("D'acord");
    // Held only now, so that on return the form has no fresh record yet and must show the saved
    // name by itself.
    app.hold('GET', api);
    await app.goBack();
    expect(nameInput()).toHaveDisplayValue('Nom nou');
  });

  test('takes a correction on top of a save whose reload fails', async () => {
    const app = await start(page);
    // Only the reload fails; the save itself goes through.
    app.drop('GET', api);
    await app.type(nameInput(), 'Primer');
    await app.press(saveButton);
    await app.press("D'acord");
    await app.wait(RETRIES_MS);
    await app.type(maxInput, '33');
    await app.press(saveButton);
    // A saved change is let go only when a fresh record has arrived. None has here, so "Primer"
    // still lies over the stored name and is sent again with the correction.
    expect(app.sent('PATCH', api)).toMatchObject([{ name: 'Primer' }, { name: 'Primer' }]);
    expect(await app.sees(maxInput)).toHaveDisplayValue('33');
  });

  test.each([
    ['its save is slow', (app: App) => app.hold('PATCH', api)],
    ['its reload fails', (app: App) => app.drop('GET', api)],
  ])('is not offered with the old values when %s', async (__, disturb) => {
    // Starts on the list so that there is a screen to go back to, which closes the form and loses
    // what it held.
    const app = await start('/admin/activitats');
    await app.go(page);
    const lift = disturb(app);
    await app.type(nameInput(), 'Nom nou');
    await app.press(saveButton);
    await app.goBack();
    await app.go('/admin/arees');
    await app.go(page);
    await app.wait(RETRIES_MS);
    // A form opened now could only show the old name, so the save button must be absent until the
    // new values are in.
    await app.seesNo(saveButton);

    lift();
    // Needed for the case in which the reload failed for good: it starts again only when asked. In
    // the slow case there may be no such button, and the loop does nothing.
    for (const retry of app.all(t('network.retry'))) await app.press(retry);
    await app.settle();
    expect(nameInput()).toHaveDisplayValue('Nom nou');
  });
});

describe('while new dates are previewed', () => {
  // Leaves a save waiting for its preview: a new end date is chosen, the save is pressed, and the
  // preview hangs until answer is called. The preview given decides what follows, and with zero
  // deletions the save needs no confirmation.
  async function saveNewEndDate(preview = { will_delete: 0, will_generate: 0 }) {
    const app = await start(ACTIVITY_PAGE);
    await app.press('Aleví dilluns');
    const { promise, resolve } = Promise.withResolvers<void>();
    // Lifted right after the save is pressed, so just the preview already caught hangs and a later
    // one is answered normally.
    const lift = app.intercept('GET', PREVIEW_API, async () => {
      await promise;
      return json(preview);
    });
    await pickEndDate(app, '2027-03-21');
    await app.press('save-schedule');
    lift();
    return { app, answer: () => app.letThrough(resolve) };
  }

  // The last column is what must have been sent in the end; an empty list means that no save was
  // made.
  test.each<[string, (app: App) => Promise<unknown>, object[]]>([
    ['a typed name is sent', (app) => app.type('input-group-name', 'Nou'), [{ name: 'Nou' }]],
    ['a slip holds the save back', (app) => app.type('input-max-players', '1,5'), []],
    ['leaving does not lose the save', (app) => app.goBack(), [{ end_date: '2027-03-21' }]],
  ])('%s', async (_, meanwhile, sent) => {
    // The user acts between the press on save and the answer to the preview, which is the moment
    // under test.
    const { app, answer } = await saveNewEndDate();
    await meanwhile(app);
    await answer();
    expect(app.sent('PATCH', GROUP_API)).toMatchObject(sent);
  });

  test.each<[string, (app: App) => Promise<unknown>]>([
    ['left', (app) => app.goBack()],
    ['out of view', (app) => app.press('tab-agenda')],
  ])(
    'a save whose form is %s, and that is to be confirmed, is said not to be made',
    async (_, leave) => {
      // Three sessions to delete call for a confirmation, which a form that is gone or hidden
      // cannot ask for. The save is then dropped, and the user is told so.
      const { app, answer } = await saveNewEndDate({ will_delete: 3, will_generate: 0 });
      await leave(app);
      await answer();
      await app.sees(/no s'han desat/);
      expect(app.sent('PATCH', GROUP_API)).toEqual([]);
    },
  );

  // Reopening during the save must not offer the old end date, so the save button stays away until
  // the answer is in.
  test('the group, left and reopened, waits for the save', async () => {
    const { app, answer } = await saveNewEndDate();
    await app.goBack();
    await app.press('Aleví dilluns');
    await app.seesNo('save-schedule');
    await answer();
    await app.press("D'acord");
    expect(await app.sees('date-end')).toHaveTextContent(/21\/03\/2027/);
  });

  test('yet another date gets a preview of its own', async () => {
    const { app, answer } = await saveNewEndDate();
    await pickEndDate(app, '2027-02-21');
    await answer();
    // The answer that was waiting belongs to 21 March, while the form now says 21 February. The
    // save may not go ahead on it, and the summary for the new date is shown instead.
    await app.sees('impact-summary');
    expect(app.sent('PATCH', GROUP_API)).toEqual([]);
  });
});

test('a day that was saved is not sent again with one added meanwhile', async () => {
  const app = await start(`/admin/activitats/${ACTIVITY.campus}/schedules/${GROUP.campus}`);
  const release = app.hold('PATCH', /schedules/);
  // The second round adds its day and presses save while the first save is still held. That press
  // sends nothing: three presses in all lead to the two requests checked at the end.
  for (const day of ['2026-12-28', '2026-12-29']) {
    await app.press('date-draft');
    await device.pickDate(day);
    await app.press('date-add-btn');
    await app.press('save-schedule');
  }
  await app.letThrough(release);
  await app.press("D'acord");
  await app.press('save-schedule');
  // The second body holds the 29th alone, so the 28th was taken off the days to add once its save
  // had succeeded.
  expect(app.sent('PATCH', /schedules/)).toMatchObject([
    { dates: ['2026-12-28'] },
    { dates: ['2026-12-29'] },
  ]);
});

// The last column names the button that would work against the action under way, which must be
// disabled until the answer comes.
test.each([
  ['saved', 'PATCH', GROUP_API, ['save-schedule'], 'Desactivar'],
  ['deactivated', 'DELETE', GROUP_API, ['Desactivar', 'Desactiva'], 'Desar canvis'],
  ['asked about', 'GET', /deactivate-preview$/, ['Desactivar'], 'Desar canvis'],
] as const)(
  'while a group is being %s, nothing can undo it',
  async (_, method, api, way, other) => {
    const app = await start(GROUP_PAGE);
    const release = app.hold(method, api);
    // Deactivating takes two presses, the button and its confirmation. The third case stops after
    // the first, while the preview behind the question is held.
    await app.pressAll(way);
    expect(screen.getByRole('button', { name: other })).toBeDisabled();
    await app.letThrough(release);
  },
);

// An empty list and one that has not arrived must look different, or the admin would add somebody
// who is already there.
test('nobody is said to be missing before the lists have come', async () => {
  const path = [/(enrollments|coaches)$/, '/admin/staff'];
  const app = await startApp(GROUP_PAGE, {
    as: 'admin',
    // Held before the page opens, as the lists are requested on arrival. They are never released
    // in this test.
    prepare: ({ hold }) => path.forEach((each) => hold('GET', each)),
  });
  await app.press('+ Afegir coach');
  await app.seesNo(/^Cap (coach|jugador|staff)/);
  await app.go(`${ACTIVITY_PAGE}/schedules/new`);
  await app.seesNo(/^Cap staff/);
});

// Each case brings the page, the path of the creating request and the steps that fill in a valid
// form.
test.each<[string, string, RegExp, (app: App) => Promise<void>]>([
  [
    'an activity',
    '/admin/activitats',
    /activities$/,
    async (app) => {
      await app.press('Nova');
      await app.type('Nom (ex: Entrenament Iniciació)', 'Futbol sala');
      await app.pressAll(['Campus', 'Desar']);
    },
  ],
  [
    'a guided activity',
    '/admin/nova-activitat',
    /wizard\/plan$/,
    async (app) => {
      await app.pressAll(['form-analisi', 'wizard-next']);
      await app.type('wizard-name', 'Seguiment');
      await app.press('wizard-next');
      for (const fare of [0, 1, 2, 3]) await app.type(`fare-amount-${fare}`, '9');
      await app.pressAll(['wizard-next', 'wizard-create']);
    },
  ],
  [
    'a group',
    `${ACTIVITY_PAGE}/schedules/new`,
    /schedules$/,
    (app) => app.pressAll([`loc-${LOCATION.pavilion}`, 'day-2', 'create-schedule']),
  ],
  [
    'a price',
    `/admin/cataleg/${PLAN.combo}`,
    /prices$/,
    async (app) => {
      await app.press('Afegir tarifa');
      await app.type('p. ex. tecni_2d', 'nova');
      await app.type('0,00', '12');
      // Mode none allows an empty maximum. With the default mode, pick, the save button would stay
      // disabled and no request would go out.
      await app.pressAll(['price-mode', 'price-mode-option-none', 'Desar']);
    },
  ],
  [
    'a plan',
    '/admin/cataleg',
    /plans$/,
    async (app) => {
      await app.press('Crear');
      await app.type('Nom del pla', 'Combo total');
      await app.pressAll(['catalog-category', 'catalog-category-option-1', 'Desar']);
    },
  ],
])('%s whose creation is not answered may exist already', async (_, page, api, create) => {
  const app = await start(page);
  app.drop('POST', api);
  await create(app);
  // Exactly one request: the server may have made the record although its answer was lost, and
  // sending it again could make a second one.
  expect(app.requests('POST', api)).toHaveLength(1);
  await app.sees(t('common.errorUnanswered'));
});

test('a duplicate cannot be typed in until its original has come', async () => {
  const app = await start(GROUP_PAGE);
  // Held once the group's page is open, so what waits is the load for the duplicate.
  const release = app.hold('GET', GROUP_API);
  await app.press('Duplicar');
  await app.seesNo('create-schedule');
  await app.letThrough(release);
  // The copy starts from the original's name, which is known only after the load. Offering the
  // form earlier would let it overwrite what was typed.
  expect(await app.sees('Ex: Grup 1 2016-15')).toHaveDisplayValue('Aleví dilluns (còpia)');
});

test('a player on the way out is neither removed again nor moved, and the others are free', async () => {
  const app = await start(GROUP_PAGE);
  // The ids are read from the test ids on screen, so that enroll-remove-7 gives "7", and the test
  // does not depend on which players the group has.
  const [id, other] = app
    .all(/^enroll-remove-/)
    .map(({ props }) => String(props.testID).replace('enroll-remove-', ''));
  // The removal succeeds but the list cannot be reloaded, so the player stays on screen although
  // already removed.
  app.drop('GET', /enrollments$/);
  await app.press(`enroll-remove-${id}`);
  await app.press('treure');
  await app.wait(RETRIES_MS);
  expect(await app.sees(`enroll-remove-${id}`)).toBeDisabled();
  expect(await app.sees(`enroll-move-${id}`)).toBeDisabled();
  // The block is kept per player and not for the whole list.
  expect(await app.sees(`enroll-remove-${other}`)).toBeEnabled();
});

// The sheet is closed during a creation and opened again before the answer. The late success must
// not close it, and may clear the draft only if it has not been touched since.
test.each([
  ['cleared', undefined, ''],
  ['kept once edited', 'Vòlei', 'Vòlei'],
])('a late creation leaves the reopened sheet open, its draft %s', async (_, typed, shown) => {
  const name = 'Nom (ex: Entrenament Iniciació)';
  const app = await start('/admin/activitats');
  const release = app.hold('POST', '/admin/activities');
  await app.press('Nova');
  await app.type(name, 'Futbol sala');
  await app.press('Campus');
  await app.press('Desar');
  await app.press('Tancar');
  await app.press('Nova');
  if (typed) await app.type(name, typed);
  await app.letThrough(release);
  // Gives the late answer time to take effect, so that a sheet about to close would have done so.
  await app.wait(1000);
  expect(await app.sees(name)).toHaveDisplayValue(shown);
});

test('a question that names no plan is not asked about the one that slid under the finger', async () => {
  const app = await start('/admin/cataleg');
  const deleteLinks = () => app.all(/^plan-row-\d+-delete$/);
  // Slicing off the nine characters of "plan-row-" leaves text such as "12-delete", of which
  // parseInt reads the 12 and stops at the hyphen.
  const [first, second] = deleteLinks().map(({ props }) => Number.parseInt(props.testID.slice(9)));
  // Answers by removing the plan directly, so the deletion succeeds whatever else is tied to that
  // plan.
  app.intercept('DELETE', /plans/, async () => json(app.db.plans.remove(Number(first))));
  await app.press(`plan-row-${first}-delete`);
  await app.press('Eliminar');
  // The second plan has just moved to where the first one was, so this press may be the tail of a
  // double tap and is ignored.
  await app.press(`plan-row-${second}-delete`);
  await app.seesNo('Confirmar');
  // After a pause the same press is taken as meant for this plan, and the question appears.
  await app.wait(1000);
  await app.press(`plan-row-${second}-delete`);
  await app.sees('Confirmar');
});

describe("a plan's rows", () => {
  // The save is done but the plan is not reloaded, so opening the price at once would show the old
  // amount. The sheet waits and then starts from 77.
  test('a price reopened before the reload waits for its new amount', async () => {
    const app = await startAtPlan();
    const release = app.hold('GET', PLAN_API);
    await app.press(PRICE);
    await app.type('0,00', '77');
    await app.press('Desar');
    await app.press(PRICE);
    await app.seesNo('Desar');
    await app.letThrough(release);
    expect(await app.sees('0,00')).toHaveDisplayValue('77');
  });

  test('an amount corrected while its save is on its way is still to be saved', async () => {
    const app = await startAtPlan();
    const release = app.hold('PATCH', /prices/);
    await app.press(PRICE);
    await app.type('0,00', '45');
    await app.press('Desar');
    await app.type('0,00', '54');
    await app.letThrough(release);
    // The answer to the save of 45 must neither close the sheet nor replace what was typed after
    // it.
    expect(await app.sees('0,00')).toHaveDisplayValue('54');
    await app.press('Desar');
    // The second request carries the correction, 54 euros as 5400 cents; the first carried 45.
    expect(app.sent('PATCH', /prices/)[1]).toMatchObject({ amount_cents: 5400 });
    await app.seesNo('0,00');
  });

  test('a refusal that comes after the sheet was reopened is still told', async () => {
    const app = await startAtPlan();
    const release = app.hold('PATCH', /prices/);
    await app.press(PRICE);
    await app.type('0,00', '5000000');
    await app.press('Desar');
    await app.press('Tancar');
    // The sheet is now open for a new price, while the refusal still to come belongs to the stored
    // one.
    await app.press('Afegir tarifa');
    await app.letThrough(release);
    await app.sees(/No s'ha pogut sincronitzar amb Stripe/);
    // The reason is told, but not as an error of the new price, which has not been saved yet.
    await app.seesNo('price-save-error');
  });

  test('a delete never waits for another row, and is sent once', async () => {
    const app = await startAtPlan();
    app.hold('DELETE', /allowances/);
    // Rows 1 and 2 are deleted side by side, and the second press on row 1 adds nothing because
    // its request is still on its way.
    for (const id of [1, 2, 1]) await app.press(`allowance-row-${id}-delete`);
    expect(app.requests('DELETE', /allowances/)).toHaveLength(2);
  });

  // Deleting row 1 moves row 2 up to the finger; deleting the last row shortens the page, which
  // can bring row 1 down to it.
  test.each([
    ['up', 1, 2],
    ['down, at the end of the page,', 2, 1],
  ])('the row that slides %s under a double tap is not deleted', async (_, first, second) => {
    const app = await startAtPlan();
    // Nothing is held here, unlike in the test above, so the list has already shifted when the
    // next press lands.
    await app.press(`allowance-row-${first}-delete`);
    await app.press(`allowance-row-${second}-delete`);
    expect(app.requests('DELETE', /allowances/)).toHaveLength(1);
    // The guard is short-lived: a second later the remaining row can be deleted as usual.
    await app.wait(1000);
    await app.press(`allowance-row-${second}-delete`);
    await app.seesNo(`allowance-row-${second}`);
  });
});
