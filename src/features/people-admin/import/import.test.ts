/*
 * Covers the import from the rule that offers plans to the finished upload. Most tests start the
 * app as an admin, fill in the form through its labels and test IDs, and then check the texts
 * shown or the exact request sent. Files are queued on the fake device and server failures are set
 * per test.
 */
import type { AdminPlan } from '@/api-client';
import { XLSX_MIME_TYPE } from '@/lib/mimeTypes';
import { device } from '@test/fakes';
import { type App, startApp } from '@test/startApp';

import { GROUP, PLAN, priceId, SCHOOL } from '../../../../demo-server/ids';
import { freePlansFor } from './importRules';

/**
 * The path of the request, not of the screen, which is opened at `/admin/importar`.
 */
const IMPORT = '/admin/players/import';

async function pick(app: App, name: string) {
  // Queued before the press, which opens the picker. The type is null, so the spreadsheet type
  // seen later in the request comes from the fallback.
  device.picks.push({ name, type: null });
  await app.press('import-file');
}

async function fillForm(fileName: string) {
  const app = await startApp('/admin/importar', { as: 'admin' });
  // The school goes first, because this plan is offered only under it, and the group appears only
  // under the plan. No price is pressed: the plan brings its first one.
  await app.press('Escola La Riera');
  await app.press('Conveni La Riera');
  await app.press(`import-group-${GROUP.keepersFriday}`);
  await pick(app, fileName);
  return app;
}

// Either the category or the billing type makes a plan free. One tied to school 1 is offered for
// 1, but not for 2 or while no school is chosen.
test.each([
  [{ billing_type: 'free' }, null, true],
  [{ category: { code: 'free' } }, null, true],
  [{ category: { code: 'one_time' } }, 1, false],
  [{ billing_type: 'free', school: { id: 1 } }, 1, true],
  [{ billing_type: 'free', school: { id: 1 } }, 2, false],
  [{ billing_type: 'free', school: { id: 1 } }, null, false],
])('the plan %j for the school %s is offered: %s', (fields, schoolId, offered) => {
  // The base plan is not free, so only the fields of each case can make it so.
  const plan = { id: 1, billing_type: 'stripe', ...fields } as AdminPlan;
  expect(freePlansFor([plan], schoolId)).toHaveLength(Number(offered));
});

test('the template is saved under its name, and a failed download says so', async () => {
  const app = await startApp('/admin/importar', { as: 'admin' });
  await app.press('import-template');
  expect(device.savedFiles).toMatchObject([
    { name: expect.stringContaining('plantilla_altes_tavmir'), type: XLSX_MIME_TYPE },
  ]);

  // Set after the first download, so the same button now meets a failure.
  app.fail('GET', /template/, 500);
  await app.press('import-template');
  await app.sees("No s'ha pogut descarregar la plantilla. Torna-ho a provar.");
});

test('a spreadsheet that the phone cannot read says so', async () => {
  const app = await startApp('/admin/importar', { as: 'admin' });
  // An error in the queue makes the picker fail instead of returning a file.
  device.picks.push(new Error('Failed to read the selected document.'));
  await app.press('import-file');
  await app.sees('Hi ha hagut un error. Torna-ho a provar.');
});

test('a refused file lists its rows, and the corrected one is imported with the same choices', async () => {
  const app = await fillForm('amb-errors.xlsx');
  // Picks the second price, which the request below has to carry.
  await app.press('2d');
  // The form starts with Friday. Monday is added, Friday is taken off and then put back, which
  // leaves Monday, Friday: the ids must go out in that order.
  for (const id of [GROUP.keepersMonday, GROUP.keepersFriday, GROUP.keepersFriday])
    await app.press(`import-group-${id}`);
  await app.press('Importar');
  const title = await app.sees("L'Excel té 3 errors. No s'ha importat res.");
  expect(title).toHaveProp('accessibilityLiveRegion', 'polite');
  expect(app.texts('import-validation-errors')).toEqual(
    expect.arrayContaining(['Fitxer', 'Fila 3 · Correu · «neus@»', 'Fila 4 · Data de naixement']),
  );
  // The refusal is shown in the card alone, without an alert on top.
  await app.seesNo('Error');

  await pick(app, 'altes.xlsx');
  await app.seesNo('import-validation');
  await app.press('Importar');
  // Index 1 is the second upload. Comparing entries rather than an object also checks the order of
  // the fields.
  expect(Object.entries(app.sent('POST', IMPORT)[1] as object)).toEqual([
    ['file', { name: 'altes.xlsx', type: XLSX_MIME_TYPE }],
    ['school_id', `${SCHOOL.laRiera}`],
    ['plan_id', `${PLAN.schoolAgreement}`],
    ['plan_price_id', `${priceId(PLAN.schoolAgreement, 2)}`],
    ['schedule_ids', `${GROUP.keepersMonday},${GROUP.keepersFriday}`],
  ]);
  await app.sees('3 altes creades correctament.');
  await app.sees('3 correus de benvinguda enviats als tutors.');
  await app.seesNo('import-failures');
});

test('a partial import lists the rows that were left out', async () => {
  const app = await fillForm('parcial.xlsx');
  await app.press('Importar');
  await app.sees('1 fila amb error (revisa el fitxer).');
  expect(app.texts('import-failures')).toEqual(['Fila 4', 'El grup ja no té places.']);
});

// Details that are not a list still count as a validation refusal, with 0 errors. The other cases
// show the server's message, the fallback, or a warning that the import may have gone through.
test.each([
  [422, { reason: 'import_validation_failed', details: 'x' }, /^L'Excel té 0 errors/],
  [422, { reason: 'plan_not_free', message: 'El pla no és gratuït.' }, 'El pla no és gratuït.'],
  [422, undefined, "No s'ha pogut importar. Revisa el fitxer i torna-ho a provar."],
  // The server may still be at work on the file.
  [504, undefined, /pot ser que s'hagi fet igualment/],
])('the failure %i %j shows %s', async (status, error, shown) => {
  const app = await fillForm('altes.xlsx');
  app.fail('POST', IMPORT, status, error);
  await app.press('Importar');
  expect(await app.sees(shown)).toBeVisible();
});

test('another school clears the plan and its groups but keeps the file', async () => {
  const app = await fillForm('altes.xlsx');
  // Pressing the chosen school again must change nothing, so the price section is still there.
  await app.press('Escola La Riera');
  await app.sees('Tarifa');

  await app.press('Escola Els Pins');
  await app.seesNo('Conveni La Riera');
  // This plan needs no price section, and no group is picked for it.
  await app.press('Jornada de portes obertes');
  await app.seesNo('Tarifa');
  await app.sees('altes.xlsx');
  await app.press('Importar');
  // The file is kept but the group is missing, so the press sends nothing.
  expect(app.sent('POST', IMPORT)).toEqual([]);
});

test('a plan is not said to have no groups while they load', async () => {
  const app = await startApp('/admin/importar', { as: 'admin' });
  // Holds the groups back, so the loading state can be looked at before they are let through.
  const release = app.hold('GET', /schedules$/);
  await app.press('Jornada de portes obertes');
  await app.sees('Grups on inscriure');
  await app.seesNo('Aquest pla no té grups disponibles.');
  await app.letThrough(release);
  await app.sees(/^import-group-/);
});

test('an inactive school is not offered', async () => {
  const app = await startApp('/admin/importar', {
    as: 'admin',
    prepare: ({ db }) => db.schools.update(SCHOOL.montclar, { is_active: false }),
  });
  // Finding another school first shows that the list has loaded, so the absence below means
  // something.
  expect(app.texts()).toContain('Escola Els Pins');
  expect(app.texts()).not.toContain('Col·legi Montclar');
});
