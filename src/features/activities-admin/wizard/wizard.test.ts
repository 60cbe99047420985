/*
 * Drives the whole wizard through the started app, by test IDs and visible texts, and checks what
 * reaches the server. Two helpers walk the common path: startAs chooses a form and types the name,
 * and fillCombo goes on from there to the review. The tests cover a full creation, a refusal with
 * a retry, leaving during a request, a missing category and the hand-over to the club screen.
 */
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';

import { ACTIVITY_TYPE, LOCATION } from '../../../../demo-server/ids';

const WIZARD = '/admin/nova-activitat';
const PLAN_API = '/admin/catalog/wizard/plan';

/**
 * Ends on the basics step with only the name filled in.
 */
async function startAs(app: App, form: string, name: string) {
  await app.press(`form-${form}`);
  await app.press('wizard-next');
  await app.type('wizard-name', name);
}

/**
 * Fills one of the two allowance drafts and leaves the other blank, so the request must carry a
 * single allowance. Ends on the review, ready to create.
 */
async function fillCombo(app: App) {
  await startAs(app, 'combo', 'Combo de prova');
  await app.press('wizard-next');
  await app.press('allowance-type-1');
  await app.press(`allowance-type-1-option-${ACTIVITY_TYPE.technique}`);
  await app.press('wizard-next');
  await app.type('fare-amount-0', '99');
  await app.press('wizard-next');
}

test('a monthly activity is created with its groups and fares, and opens the list', async () => {
  const app = await startApp(WIZARD, { as: 'admin' });
  expect(await app.sees('wizard-next')).toBeDisabled();
  await startAs(app, 'mensual', 'Futbol de tarda');
  await app.press(`wizard-type-${ACTIVITY_TYPE.training}`);
  await app.sees('Falta triar el tipus de servei.');
  await app.seesNo('Nutrició');
  await app.press('Entrenament en grup');
  await app.press('wizard-next');

  await app.press('group-start-date-0');
  await device.pickDate('2026-11-18');
  await app.type('group-start-time-0', '17:30');
  await app.type('group-end-time-0', '19:00');
  await app.press('group-location-0');
  await app.press(`group-location-0-option-${LOCATION.pavilion}`);
  await app.press('wizard-next');
  await app.type('fare-amount-0', '45');
  await app.type('fare-amount-1', '79,5');
  await app.press('wizard-next');
  // There is one group so far, while the second default fare lets two be chosen.
  await app.sees(/deixa triar més grups del que has creat/);

  // Two steps back, from the review over the prices to the schedules.
  await app.press('Enrere');
  await app.goBack();
  await app.type('input-group-name-0', 'Sobrer');
  await app.press('Afegir un grup');
  await app.press('Afegir un grup');
  // The groups now fall on days 1, 2 and 3. Removing the first leaves 2 and 3, and the name typed
  // into it must not have been copied to the others.
  await app.press('Eliminar Grup 1');
  expect(await app.sees('input-group-name-0')).toHaveDisplayValue('');
  await app.press('wizard-next');
  await app.press('wizard-next');
  await app.seesNo(/deixa triar més grups/);
  await app.press('wizard-create');

  // The amounts show the decimal comma being read: 79,5 becomes 7950 cents.
  expect(app.sent('POST', '/admin/catalog/wizard')).toMatchObject([
    {
      activity: { name: 'Futbol de tarda' },
      schedules: [2, 3].map((day_of_week) => ({ day_of_week, location_id: LOCATION.pavilion })),
      prices: [{ amount_cents: 4500 }, { amount_cents: 7950 }],
    },
  ]);
  await app.press('OK');
  await app.isAt('/admin/activitats');
});

test('a refused combo can be sent again, but not once it exists', async () => {
  const app = await startApp(WIZARD, { as: 'admin' });
  const lift = app.fail('POST', PLAN_API, 502, 'Stripe no respon.');
  await fillCombo(app);
  await app.press('wizard-create');
  await app.sees('Stripe no respon.');
  await app.press("D'acord");

  lift();
  await app.press('wizard-create');
  await app.sees('Activitat creada');
  // This third press must send nothing, because the activity exists.
  await app.press('wizard-create');
  const allowances = [{ activity_type_id: ACTIVITY_TYPE.technique, max_schedules: 1 }];
  // One entry for the refused request and one for the accepted one.
  expect(app.sent('POST', PLAN_API)).toMatchObject([{ allowances }, { allowances }]);
});

test('what is being created can no longer be changed in an earlier step', async () => {
  const app = await startApp(WIZARD, { as: 'admin' });
  const release = app.hold('POST', PLAN_API);
  await fillCombo(app);
  await app.press('wizard-create');
  // Leaving the review is possible while the request is held, but the prices step shows the
  // loading text until the answer arrives.
  await app.goBack();
  await app.sees('Els preus');
  await app.sees('Carregant...');
  await app.letThrough(release);
  await app.seesNo('Carregant...');
});

test('without the plan category nothing is sent', async () => {
  const app = await startApp(WIZARD, {
    as: 'admin',
    // An empty list still counts as loaded, so the wizard opens and the failure comes only when
    // planOf looks for the category.
    prepare: ({ answer }) => answer('GET', '/admin/plan-categories', { data: [] }),
  });
  await fillCombo(app);
  await app.press('wizard-create');
  await app.sees('Hi ha hagut un error. Torna-ho a provar.');
  expect(app.sent('POST', PLAN_API)).toEqual([]);
});

test('the club form hands over to its own screen, and back skips the wizard', async () => {
  const app = await startApp('/admin/activitats', { as: 'admin' });
  await app.press('wizard-entry');
  await app.press('form-club');
  await app.press('wizard-next');
  // Cancelling the dialog keeps the wizard on its first step, from where the same choice can be
  // made again.
  await app.press('Cancel·lar');
  await app.sees('Pas 1 de 4');
  await app.press('wizard-next');
  await app.press('Crear activitat de Tavmir Club');
  await app.isAt('/admin/club/activitats/nova');
  await app.press('Enrere');
  await app.isAt('/admin/activitats');
});
