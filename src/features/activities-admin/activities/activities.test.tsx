/*
 * Tests the admin screens for activities through startApp: each test opens a route as an
 * administrator, presses and types by visible text or test ID, and checks the screen or the
 * requests sent. The first group covers the list and what keeps it up to date, the second the
 * detail page with its saving, conflicts, groups and plans. Failures and fixed replies go into
 * prepare when they must be in place before the first load. The texts looked for are the Catalan
 * ones.
 */
import { screen } from '@testing-library/react-native';

import type { Schedule } from '@/api-client';
import { type App, startApp } from '@test/startApp';

import { ACTIVITY, ACTIVITY_TYPE, GROUP, LOCATION, PLAN } from '../../../../demo-server/ids';

const LIST = '/admin/activitats';
const DETAIL = `${LIST}/${ACTIVITY.training}`;
/**
 * The API path of the same activity whose screen is at DETAIL.
 */
const RECORD = `/admin/activities/${ACTIVITY.training}`;
const GENERIC_ERROR = 'Hi ha hagut un error. Torna-ho a provar.';

describe('the list of activities', () => {
  test('the counts follow the search, and a bucket narrows it further', async () => {
    const app = await startApp(LIST, { as: 'admin' });
    expect(app.texts(`activity-row-${ACTIVITY.preseason}`)).toContain('NO ES VEN');
    expect(app.texts(`activity-row-${ACTIVITY.beach}`)).not.toContain('NO ES VEN');

    // Capitals and outer spaces don't matter to the search, which leaves two activities. The chips
    // then count within those two: one is in the season bucket and none in the free one.
    await app.type('cerca-activitats', ' DE PORTERS ');
    await app.sees('Totes (2)');
    await app.press('Temporada (1)');
    await app.sees('1 configurada');
    await app.sees(`activity-row-${ACTIVITY.goalkeeping}`);
    await app.press('Gratuïtes (0)');
    await app.sees('Sense dades');
  });

  test('it is loaded again at each visit, however fresh', async () => {
    const app = await startApp(LIST, { as: 'admin' });
    await app.go('/admin/arees');
    // Changed straight in the data, past the app, so no mutation invalidates the cached list. The
    // new name can only come from a load at the next visit.
    app.db.activities.update(ACTIVITY.training, { name: 'Escola nova' });
    await app.go(LIST);
    await app.sees('Escola nova');
  });

  const preseason = `activity-row-${ACTIVITY.preseason}`;
  const clinic = `activity-row-${ACTIVITY.clinic}`;

  // Each case gives its name, the steps that change something, the row to look at and a pattern
  // that the row's text must match. The steps may end on any screen, as the test body finds its
  // own way back.
  test.each<[string, (app: App) => Promise<unknown>, string, RegExp]>([
    [
      'the first group',
      (app) => app.pressAll([preseason, 'Nou', `loc-${LOCATION.pavilion}`, 'day-2', 'Crear grup']),
      preseason,
      / 1 grup/,
    ],
    [
      'the first group, stored only once the user is back,',
      async (app) => {
        await app.pressAll([preseason, 'Nou', `loc-${LOCATION.pavilion}`, 'day-2']);
        // Held before the press, so that the request stays unanswered while the user goes back
        // twice. The row must still be refreshed, although the form that sent the request has been
        // left by then.
        const answer = app.hold('POST', /schedules$/);
        await app.press('Crear grup');
        await app.goBack();
        await app.goBack();
        await app.letThrough(answer);
      },
      preseason,
      / 1 grup/,
    ],
    [
      'a price',
      async (app) => {
        await app.pressAll([clinic, `activity-plan-${PLAN.clinic}`, 'Afegir tarifa']);
        await app.type('p. ex. tecni_2d', 'soci');
        // Typed as 7 and shown in the row with two decimals, hence the pattern.
        await app.type('0,00', '7');
        await app.pressAll(['price-mode', 'price-mode-option-none', 'Desar']);
      },
      clinic,
      /7,00/,
    ],
    [
      'a club activity',
      async (app) => {
        // The id of the new activity isn't known beforehand, so its row is looked up by the name
        // typed here.
        await app.pressAll(['wizard-entry', 'form-club', 'wizard-next', /^Crear activitat de/]);
        await app.type('input-name', 'Ioga');
        await app.pressAll([/^club-type-/, `loc-${LOCATION.pavilion}`, 'day-2']);
        await app.press('create-club-activity');
      },
      'Ioga',
      /Ioga/,
    ],
  ])('it shows %s made from it', async (_, make, row, shown) => {
    const app = await startApp(LIST, { as: 'admin' });
    await make(app);
    for (const ok of app.all("D'acord")) await app.press(ok);
    // The cases end at different depths, so the test steps back until the list is reached and not
    // a fixed number of times.
    while (app.path() !== LIST) await app.goBack();
    await app.sees(row);
    expect(app.texts(row).join(' ')).toMatch(shown);
  });

  test('the holiday editor reads the list that this screen has cached', async () => {
    const app = await startApp(LIST, { as: 'admin' });
    await app.go('/admin/festius');
    await app.press('Crear');
    await app.sees(`holiday-exempt-${ACTIVITY.training}`);
    // One request for two screens: the editor took its activities from the cache.
    expect(app.requests('GET', '/admin/activities')).toHaveLength(1);
  });

  test('a failed load stays an empty list while it is tried again', async () => {
    const app = await startApp(LIST, {
      as: 'admin',
      prepare: ({ fail }) => fail('GET', '/admin/activities', 500),
    });
    await app.wait(8000);
    await app.sees('Sense dades');
    // The next attempt is held open, so the check below falls while it is under way. The screen
    // must keep its content and not go back to a loading state.
    app.hold('GET', '/admin/activities');
    await app.wait(7000);
    await app.sees('wizard-entry');
  });

  test('a quick creation keeps its draft through a failure, and is cleared once saved', async () => {
    const app = await startApp(LIST, { as: 'admin' });
    await app.press('Nova');
    await app.type('Nom (ex: Entrenament Iniciació)', 'Futbol sala');
    // A name alone is not enough; the type chip pressed next completes the draft.
    expect(screen.getByRole('button', { name: 'Desar' })).toBeDisabled();
    await app.press('Campus');
    await app.toggle('activitat-publica', false);

    // The refusal carries a reason, yet the general error must be shown. Once the failure is
    // lifted, the second press sends the draft without anything being typed again.
    const lift = app.fail('POST', '/admin/activities', 422, 'Motiu intern');
    await app.press('Desar');
    await app.sees(GENERIC_ERROR);
    await app.press("D'acord");
    lift();
    await app.press('Desar');

    // The last request is the one that succeeded. No description was typed, so the field is
    // missing from it.
    expect(app.sent('POST', '/admin/activities').at(-1)).toEqual({
      name: 'Futbol sala',
      activity_type_id: ACTIVITY_TYPE.campus,
      is_public: false,
    });
    await app.sees('Futbol sala');
    await app.press('Nova');
    expect(await app.sees('Nom (ex: Entrenament Iniciació)')).toHaveDisplayValue('');
  });
});

describe("an activity's detail", () => {
  test('a maximum below the enrolments is saved only once confirmed', async () => {
    const app = await startApp(DETAIL, { as: 'admin' });
    // The field is found by its placeholder. 2 is below the number enrolled, so the server raises
    // a question and doesn't save yet.
    await app.type('Sense límit', '2');
    await app.press('Desar');
    await app.sees(/per sobre del nou màxim de 2/);
    await app.press('Aplicar igualment');
    await app.sees('Guardat');

    // One save takes two requests: the first goes without confirm, and the second repeats the same
    // body with confirm set to true.
    const [first, second] = app.sent('PATCH', RECORD) as object[];
    expect(first).toMatchObject({ max_enrollments: 2, activity_type_id: ACTIVITY_TYPE.training });
    expect(first).not.toHaveProperty('confirm');
    expect(second).toEqual({ ...first, confirm: true });
    // To open, after the question, and after the save.
    expect(app.requests('GET', RECORD)).toHaveLength(3);
  });

  test('a conflict is resent only when the user insists, and its failure is told', async () => {
    const app = await startApp(DETAIL, { as: 'admin' });
    // The same conflict twice. With a reason from the server, that reason is shown and the user
    // cancels; without one, the app asks in its own words and the user insists.
    for (const [reason, shown, answer] of [
      ['Hi ha 3 inscrits', 'Hi ha 3 inscrits', 'Cancel·lar'],
      [undefined, /Vols aplicar-lo igualment/, 'Aplicar igualment'],
    ] as const) {
      app.fail('PATCH', RECORD, 409, reason);
      await app.press('Desar');
      await app.sees(shown);
      // Cancelling sends nothing, so in the first round no request meets this failure. In the
      // second the confirmed resend does, which gives the general error checked after the loop.
      app.fail('PATCH', RECORD, 500);
      await app.press(answer);
    }
    await app.sees(GENERIC_ERROR);
    const [first, ...others] = app.sent('PATCH', RECORD) as object[];
    // Three requests in all: the cancelled one, the same body again, and its confirmed repeat.
    expect(others).toEqual([first, { ...first, confirm: true }]);
  });

  test('a mistyped maximum cannot be saved, and another refusal keeps the form', async () => {
    const app = await startApp(DETAIL, { as: 'admin' });
    await app.type('Sense límit', '2.5');
    await app.press('Desar');
    // The maximum isn't a whole number, so the press on the disabled button sends nothing.
    expect(app.sent('PATCH', RECORD)).toEqual([]);

    // Unlike 2.5, this can be submitted and the save is then refused. The 500 typed as the notice
    // must still be in its field afterwards.
    await app.type('Sense límit', '0');
    await app.type('24', '500');
    await app.press('Desar');
    await app.sees(GENERIC_ERROR);
    expect(await app.sees('24')).toHaveDisplayValue('500');
  });

  test('the form takes the values that the server stored', async () => {
    const app = await startApp(DETAIL, { as: 'admin' });
    // The spaces and the trailing .0 are accepted, and the field then shows the stored 900 in
    // place of the typed text.
    await app.type('Sense límit', ' 900.0 ');
    await app.press('Desar');
    expect(await app.sees('Sense límit')).toHaveDisplayValue('900');
  });

  test('groups show how full they are, and the retired ones stand apart', async () => {
    // One group for each case: exactly full, two over, without a maximum, and retired. The first
    // three have no is_active and must still be listed as active.
    const groups: Schedule[] = [
      { id: 1, enrollments_active_count: 12, max_players: 12 },
      { id: 2, enrollments_active_count: 14, max_players: 12 },
      { id: 3, enrollments_active_count: 5, max_players: null },
      { id: GROUP.benjamiThursday, is_active: false },
    ];
    const app = await startApp(DETAIL, {
      as: 'admin',
      prepare: ({ answer }) => answer('GET', `${RECORD}/schedules`, { data: groups }),
    });
    expect(app.texts('schedule-row-1')).toContain('COMPLET — no hi caben més jugadors');
    expect(app.texts('schedule-row-2')).toContain('PER SOBRE DE LA CAPACITAT — 2 jugadors de més');
    // The last text of the row is the head count, so no warning follows it.
    expect(app.texts('schedule-row-3').at(-1)).toBe('5/∞ jugadors');
    await app.sees('1 grup retirat (configuració anterior)');
    await app.press(`retired-schedule-${GROUP.benjamiThursday}`);
    await app.isAt(`${DETAIL}/schedules/${GROUP.benjamiThursday}`);
    await app.sees('Editar grup');
  });

  test('a plan created from here is there on the way back', async () => {
    const app = await startApp(`${LIST}/${ACTIVITY.preseason}`, { as: 'admin' });
    await app.press('Crear el pla al catàleg');
    await app.press('Crear');
    await app.type('Nom del pla', 'Quota de pretemporada');
    await app.press('catalog-category');
    await app.press('catalog-category-option-1');
    await app.press('catalog-activity');
    await app.press(`catalog-activity-option-${ACTIVITY.preseason}`);
    await app.press('Desar');
    // Nothing is reloaded by hand: on the way back the plan's row must already have replaced the
    // card that led to the catalogue.
    await app.press('Enrere');
    await app.sees('Gestiona els preus i tarifes →');
  });

  test('an unknown activity is not found, and a word for an id opens the wizard', async () => {
    const app = await startApp(`${LIST}/9999`, { as: 'admin' });
    await app.sees('No trobada.');
    await app.go(`${LIST}/nova`);
    await app.isAt('/admin/nova-activitat');
    // The pattern matches a request for any activity but 9999, so the word 'nova' must not have
    // been sent to the server as an id.
    expect(app.requests('GET', /^\/admin\/activities\/(?!9999)/)).toEqual([]);

    // Going back leads to 9999, which shows that the redirect left no history entry for the word.
    // Such an entry would send the user straight to the wizard again.
    await app.press('Enrere');
    await app.isAt(`${LIST}/9999`);
  });
});
