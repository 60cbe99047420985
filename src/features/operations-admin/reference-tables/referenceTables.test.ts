/*
 * Drives the reference-table screens through a started app and checks both the requests they send
 * and the texts they show. One table-driven test takes a record of each listed table through
 * creation, renaming and deletion. The tests after it cover what that round leaves out: emptied
 * and mistyped numbers, system records and a refused deletion.
 */
import { screen } from '@testing-library/react-native';

import { device } from '@test/fakes';
import { type App, startApp } from '@test/startApp';

const NAME = 'Prova nova';

async function pickDates(app: App) {
  await app.press('season-start-date');
  await device.pickDate('2027-09-01');
  await app.press('season-end-date');
  await device.pickDate('2028-06-30');
}

type Case = {
  route: string;
  table: string;
  /**
   * Fills the required fields other than the name.
   */
  fill?: (app: App) => Promise<void>;
  /** What a new record sends when only its required fields are filled. */
  body: object;
  /**
   * The text that the new row must show; without it, the test looks for the name.
   */
  meta?: string;
};

/**
 * Number fields start with a text and are sent as numbers, so '24' arrives as 24. Optional fields
 * left empty are missing from the bodies, while birth years are sent as null.
 */
const CASES: Case[] = [
  {
    route: 'categories',
    table: 'categories',
    body: { name: NAME, birth_year_from: null, birth_year_to: null, is_female: false },
    meta: 'Ordre 0',
  },
  { route: 'escoles', table: 'schools', body: { name: NAME, is_active: true } },
  {
    route: 'pages',
    table: 'pages',
    body: { title: NAME, content: '', is_published: false },
    meta: '/prova-nova · esborrany',
  },
  {
    route: 'posicions',
    table: 'positions',
    fill: (app) => app.type('Ex: DC', 'PN'),
    body: { name: NAME, short_name: 'PN' },
    meta: 'PN',
  },
  { route: 'rols-entrenador', table: 'coach-roles', body: { label: NAME, sort_order: 0 } },
  { route: 'seus', table: 'locations', body: { name: NAME } },
  {
    route: 'temporades',
    table: 'seasons',
    fill: pickDates,
    body: { name: NAME, start_date: '2027-09-01', end_date: '2028-06-30', is_active: false },
    meta: '01/09/2027 – 30/06/2028',
  },
  {
    route: 'tipus-activitats',
    table: 'activity-types',
    body: { label: NAME, default_min_notice_hours: 24, sort_order: 0, is_season_long: false },
    meta: 'preavís 24h',
  },
  {
    route: 'tipus-justificants',
    table: 'justification-types',
    body: {
      label: NAME,
      min_notice_hours: 24,
      recovery_window_weeks: 2,
      sort_order: 0,
      requires_document: true,
    },
    meta: 'preavís 24h · finestra 2 setmanes · doc requerit',
  },
];

/** The input itself: its label is also a text on screen, which would be found first. */
const input = (label: string) => screen.getByLabelText(label);

test.each(CASES)('$route: a record is created, renamed and deleted', async (testCase) => {
  const { route, table, fill, body, meta = NAME } = testCase;
  const app = await startApp(`/admin/${route}`, { as: 'admin' });
  await app.press('Crear');
  // The name is still empty, so this press must send nothing. Were it to send, the check below
  // would find two POST bodies instead of one.
  await app.press('Desar');
  await app.type(input('Nom'), NAME);
  if (fill) {
    // The name alone must not be enough here: the fields that `fill` completes still block the
    // save.
    await app.press('Desar');
    await fill(app);
  }
  await app.press('Desar');
  expect(app.sent('POST', `/admin/${table}`)).toEqual([body]);
  await app.sees(meta);

  await app.press(NAME);
  await app.type(input('Nom'), 'Un altre nom');
  await app.press('Desar');
  // Its new name may have moved it.
  await app.wait(1000);
  await app.press('Eliminar Un altre nom');
  await app.press('Eliminar');
  await app.seesNo('Un altre nom');
});

test('a mistyped birth year cannot erase the stored one, and an emptied one does', async () => {
  const app = await startApp('/admin/categories', { as: 'admin' });
  await app.press('category-row-1');
  // The letter "o" makes this text unreadable. Sent as null it would clear the stored year, so
  // holdsSlip blocks the save and no PATCH goes out.
  await app.type('category-birth-year-from', '2o17');
  await app.press('Desar');
  expect(app.sent('PATCH', '/admin/categories/1')).toEqual([]);

  // Now the year is truly blank, which does mean null. The spaces around 2020 are ignored, the
  // emptied description is left out of the body, and "dos", having no stray separator, passes and
  // is sent as null.
  await app.type('category-birth-year-from', '');
  await app.type('category-birth-year-to', ' 2020 ');
  await app.type(input('Descripció'), '');
  await app.type(input('Ordre'), 'dos');
  await app.press('category-is-female');
  await app.press('Desar');
  expect(app.sent('PATCH', '/admin/categories/1')).toEqual([
    {
      name: app.db.categories.get(1).name,
      birth_year_from: null,
      birth_year_to: 2020,
      sort_order: null,
      is_female: true,
    },
  ]);
});

test('a system record keeps its name and cannot be deleted, and its other fields change', async () => {
  const app = await startApp('/admin/rols-entrenador', {
    as: 'admin',
    prepare: ({ db }) => db.coachRoles.update(1, { label: 'Principal', is_system: true }),
  });
  await app.seesNo('coach-role-row-1-delete');
  await app.press('coach-role-row-1');
  await app.sees('Edita Principal');
  expect(input('Nom').props.editable).toBe(false);
  // An emptied order counts as zero here, and the locked name is still sent along with it.
  await app.type(input('Ordre'), '');
  await app.press('Desar');
  expect(app.sent('PATCH', '/admin/coach-roles/1')).toMatchObject([
    { label: 'Principal', sort_order: 0 },
  ]);
});

test('a record in use stays when its deletion is refused', async () => {
  const app = await startApp('/admin/seus', { as: 'admin' });
  await app.press('location-row-1-delete');
  await app.press('Eliminar');
  await app.sees('No es pot eliminar, té elements associats');
  // The row must still be listed after the refusal.
  await app.sees('location-row-1');
});
