/*
 * Drives the plan catalogue as an admin against a demo server, whose records the tests read and
 * change through `app.db`. Each test starts its own app, acts by label, placeholder or testID, and
 * then checks the texts on screen, the request bodies that were sent, or both.
 */
import { screen } from '@testing-library/react-native';

import { type App, startApp } from '@test/startApp';

import { ACTIVITY, ACTIVITY_TYPE, PLAN } from '../../../../demo-server/ids';

const CATALOG = '/admin/cataleg';

/**
 * Relies on the naming of option testIDs: choosing 1 in `catalog-category` presses
 * `catalog-category` to open it and then `catalog-category-option-1`.
 */
async function choose(app: App, select: string, value: string | number) {
  await app.press(select);
  await app.press(`${select}-option-${value}`);
}

// Save is off at first because a name alone is not enough. The slug of an existing plan is then
// borrowed to provoke the duplicate error.
test('a combined plan is created and given a price and an allowance', async () => {
  const app = await startApp(CATALOG, { as: 'admin' });
  await app.press('Crear');
  await app.type('Nom del pla', 'Combo total');
  expect(screen.getByRole('button', { name: 'Desar' })).toBeDisabled();
  await choose(app, 'catalog-category', 1);
  await app.type('Opcional', app.db.plans.get(PLAN.training).slug);
  await app.press('Desar');
  await app.sees('Ja existeix un pla amb aquest slug.');

  // An emptied slug must vanish from the body rather than travel as ''. The refused attempt was
  // also a POST, hence the look at the last one.
  await app.type('Opcional', '');
  await app.press('Desar');
  expect(app.sent('POST', '/admin/plans').at(-1)).toEqual({
    name: 'Combo total',
    billing_type: 'stripe',
    category_id: 1,
    service_type_id: null,
    activity_id: null,
    school_id: null,
    is_seasonal: false,
    requires_membership: false,
    is_active: true,
  });

  // Opening the new plan must not bring back the error of the earlier refused save.
  await app.press('Combo total');
  await app.seesNo('catalog-save-error');
  await app.press('catalog-manage-prices');
  await app.press('Afegir tarifa');
  await app.type('p. ex. tecni_2d', 'default');
  await app.type('0,00', '4,50');
  await app.sees('price-max-schedules-hint');
  expect(screen.getByRole('button', { name: 'Desar' })).toBeDisabled();
  await app.press('price-mode');
  await app.seesNo('Tots (all)');
  await app.press('price-mode-option-pick');
  await choose(app, 'price-max-schedules', 3);
  await app.press('Desar');

  // The first amount was typed with a comma and this one with a point; both have to be understood.
  await app.press('4,5 € · Mensual · Tria (pick)');
  await app.sees(/crearà un preu nou a Stripe/);
  await app.type('0,00', '19.99');
  await app.press('Desar');
  await app.sees('19,99 € · Mensual · Tria (pick)');

  await app.press('allowance-add');
  await choose(app, 'allowance-type', ACTIVITY_TYPE.training);
  await choose(app, 'allowance-max', 2);
  await app.press('Desar');
  await app.sees('màx. 2 grups');
});

// Billing type and category are read-only on an edit, yet the PATCH must still hold them, next to
// the one link that was changed.
test('an edit carries the billing that it cannot change', async () => {
  const app = await startApp(CATALOG, { as: 'admin' });
  const { slug, category_id } = app.db.plans.get(PLAN.openDay);
  await app.press(`plan-row-${PLAN.openDay}`);
  expect(await app.sees('catalog-billing-type-ro')).toHaveTextContent(/^Gratuït · no es pot/);
  await choose(app, 'catalog-activity', ACTIVITY.clinic);
  await app.press('Desar');
  expect(app.sent('PATCH', `/admin/plans/${PLAN.openDay}`)).toMatchObject([
    { billing_type: 'free', category_id, slug, activity_id: ACTIVITY.clinic },
  ]);
});

test('the filters combine, and the count is of the rows shown', async () => {
  const app = await startApp(CATALOG, {
    as: 'admin',
    // Made inactive beforehand, so that this plan passes the club filter but drops out once only
    // active plans are wanted.
    prepare: ({ db }) => db.plans.update(PLAN.clubPlus, { is_active: false }),
  });
  await app.press('Vinculats a Tavmir Club');
  expect(app.texts(`plan-row-${PLAN.clubPlus}`)).toContain('Inactiu');
  await app.seesNo(`plan-row-${PLAN.clubSeat}`);

  await app.press('Només actius');
  await app.seesNo(`plan-row-${PLAN.clubPlus}`);
  // Capitals and outer spaces in the search must not matter.
  await app.type('Cerca un pla pel nom…', ' SOCI DEL ');
  await app.sees('1 pla');
  await app.press('No vinculats');
  await app.sees('Cap pla coincideix amb el filtre.');
});
