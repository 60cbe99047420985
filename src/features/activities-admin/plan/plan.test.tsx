/*
 * Drives the plan page through the whole app against the demo server, covering the price and
 * allowance lists together with their sheets. The tests press and type as an admin would, then
 * check both what is on screen and which requests went out. Some change the database or force a
 * failure midway, to see how a screen with older data copes.
 */
import { startApp } from '@test/startApp';

import { ACTIVITY_TYPE, PLAN, priceId } from '../../../../demo-server/ids';

const COMBO = `/admin/cataleg/${PLAN.combo}`;

test('a refused price stays in its sheet with the reason, which the next opening forgets', async () => {
  const app = await startApp(`/admin/cataleg/${PLAN.clinic}`, { as: 'admin' });
  const row = `price-row-${priceId(PLAN.clinic, 1)}`;
  expect(app.texts(row)).toContain('Clínic de porters');
  await app.seesNo('Franquícies');
  // The types are needed only for allowances, which this plan does not show, so asking for them
  // would be a wasted request.
  expect(app.requests('GET', '/admin/activity-types')).toEqual([]);

  await app.press(row);
  await app.type('0,00', '5000000');
  await app.press('Desar');
  await app.sees(/No s'ha pogut sincronitzar amb Stripe/);

  await app.press('Tancar');
  await app.press(row);
  // Reopening starts again from the stored price: the error is gone and the amount is 35, not the
  // refused 5000000.
  await app.seesNo('price-save-error');
  expect(await app.sees('0,00')).toHaveDisplayValue('35');
});

test('an allowance keeps its type, and a type is offered once', async () => {
  const app = await startApp(COMBO, { as: 'admin' });
  await app.press('allowance-row-1');
  expect(await app.sees('allowance-type-ro')).toHaveTextContent('Entrenament · no es pot canviar');
  await app.press('allowance-max');
  await app.press('allowance-max-option-4');
  await app.press('Desar');
  // toEqual demands the whole body, so an activity type sent along with the 4 would fail here.
  expect(app.sent('PATCH', /allowances\/1$/)).toEqual([{ max_schedules: 4 }]);

  await app.press('allowance-add');
  await app.press('allowance-type');
  await app.sees(`allowance-type-option-${ACTIVITY_TYPE.campus}`);
  await app.seesNo(`allowance-type-option-${ACTIVITY_TYPE.training}`);
});

test('no allowance can be added once every type has one', async () => {
  const app = await startApp(COMBO, {
    as: 'admin',
    // Training is the only type left and a row of this plan already has it, so freeTypes is empty
    // and canAdd is false.
    prepare: ({ answer, db }) =>
      answer('GET', '/admin/activity-types', [db.activityTypes.get(ACTIVITY_TYPE.training)]),
  });
  await app.sees('allowance-row-1');
  await app.seesNo('allowance-add');
});

// The first case passes on the reason given with the refusal; the second has none and falls back
// to the general message.
test.each([
  [`price-row-${priceId(PLAN.combo, 1)}`, 'Té subscripcions.', 'Té subscripcions.'],
  ['allowance-row-1', undefined, 'Hi ha hagut un error. Torna-ho a provar.'],
])('%s is deleted without a question, and a failure is told', async (row, reason, message) => {
  const app = await startApp(COMBO, {
    as: 'admin',
    prepare: ({ db }) => db.subscriptions.removeWhere({ plan_id: PLAN.combo }),
  });
  // The pattern covers prices and allowances alike, as both are deleted under their plan.
  const lift = app.fail('DELETE', /^\/admin\/plans\//, 409, reason);
  await app.press(`${row}-delete`);
  await app.sees(message);
  await app.press("D'acord");

  // With the failure lifted, the same row must be deletable again, so a failed attempt may not
  // leave it blocked.
  lift();
  await app.press(`${row}-delete`);
  await app.seesNo(row);
});

test('a refusal shows what somebody else has changed in the plan meanwhile', async () => {
  const app = await startApp(COMBO, { as: 'admin' });
  const price = priceId(PLAN.combo, 1);
  // Removed behind the screen's back: the row is still shown, and deleting it is refused.
  app.db.planPrices.remove(price);
  await app.press(`price-row-${price}-delete`);
  await app.press("D'acord");
  await app.seesNo(`price-row-${price}`);

  await app.press('allowance-add');
  await app.press('allowance-type');
  await app.press(`allowance-type-option-${ACTIVITY_TYPE.campus}`);
  await app.press('allowance-max');
  await app.press('allowance-max-option-1');
  // Inserted after campus was chosen but before the save, so the form was valid when filled in and
  // the server refuses it.
  const { id } = app.db.planAllowances.insert({
    plan_id: PLAN.combo,
    activity_type_id: ACTIVITY_TYPE.campus,
    max_schedules: 3,
  });
  await app.press('Desar');
  await app.sees('allowance-save-error');
  await app.sees(`allowance-row-${id}`);
  // Its type is no longer among those on offer.
  await app.press('Desar');
  // The one request is the refused one. The refusal brought in the new row, campus left freeTypes,
  // and canSave turned false, so the second press sends nothing.
  expect(app.sent('POST', /allowances$/)).toHaveLength(1);
});

// An id such as 1.5 is not a whole number and must not reach the server as part of a path.
test('a link without a plan id requests nothing and offers nothing', async () => {
  const app = await startApp('/admin/cataleg/1.5', { as: 'admin' });
  await app.sees('Aquest pla encara no té tarifes');
  await app.seesNo('Afegir tarifa');
  expect(app.requests('GET', /^\/admin\/plans/)).toEqual([]);
});
