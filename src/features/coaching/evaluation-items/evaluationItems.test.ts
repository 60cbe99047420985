/*
 * Tests the admin screen for evaluation items through the whole app, including its effect on the
 * evaluation form. The demo data must hold a full technical block and a system item with id 2.
 */
import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { startApp } from '@test/startApp';

import { EVALUATION_ITEM, PLAYER } from '../../../../demo-server/ids';

const ITEMS = '/admin/evaluation-items';

test('a full block refuses a new item inside the sheet, and the other block takes it', async () => {
  const app = await startApp(routes.admin.evaluationItems, { as: 'admin' });
  await app.sees(/ítems · màxim 6 actius per bloc$/);
  await app.press('Crear');
  await app.type("Nom de l'ítem (ex: Visió de joc)", 'Salt');
  // A blank sort order is allowed and is sent as 0, as the request below shows.
  await app.type('Ordre de visualització', '');
  await app.press('item-group-select');
  await app.press('item-group-select-option-technical');
  await app.press('Desar');
  expect(app.texts('item-save-error')).toContain('Aquest bloc ja té 6 ítems actius.');

  // The sheet is still open with its values after the refusal, so only the group needs changing.
  await app.press('item-group-select');
  await app.press('item-group-select-option-physical');
  const reconnect = app.drop('POST', ITEMS);
  await app.press('Desar');
  expect(app.texts('item-save-error')).toContain(t('common.errorUnanswered'));
  reconnect();
  await app.press('Desar');
  // Earlier attempts may be recorded as well, so only the last request is compared.
  expect(app.sent('POST', ITEMS).at(-1)).toEqual({
    label: 'Salt',
    description: '',
    group: 'physical',
    sort_order: 0,
    is_active: true,
  });
  await app.seesNo('Nou ítem');
  await app.sees('Salt');
});

// The evaluation form is opened first, so that going back shows whether its list of items was
// refreshed.
test('a system item cannot be deleted or moved, but deactivating it takes it off the form', async () => {
  const app = await startApp(routes.admin.evaluatePlayer(PLAYER.pau), { as: 'admin' });
  await app.sees('evaluate-skill-speed');
  await app.go(routes.admin.evaluationItems);
  await app.sees(`item-row-${EVALUATION_ITEM.vision}-delete`);
  await app.seesNo('item-row-2-delete');

  await app.press('item-row-2');
  expect(app.texts('item-group-locked')).toEqual(['Habilitats físiques']);
  await app.press('item-actiu');
  await app.press('Desar');
  // The group is absent from the update, although the form still carries it.
  expect(app.sent('PATCH', `${ITEMS}/2`)).toEqual([
    { label: 'Velocitat', description: '', sort_order: 2, is_active: false },
  ]);
  expect(app.texts('item-row-2')).toContain('INACTIU');

  await app.goBack();
  await app.sees('evaluate-skill-duels');
  await app.seesNo('evaluate-skill-speed');
});
