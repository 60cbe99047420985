import { startApp } from '@test/startApp';

import { ACTIVITY, GROUP, PLAN, PLAYER, priceId } from '../../../demo-server/ids';

const A_MINUTE = 60_000;

test("a price opened from an old list does not undo a colleague's new amount", async () => {
  const app = await startApp(`/admin/cataleg/${PLAN.clinic}`, { as: 'admin' });
  const id = priceId(PLAN.clinic, 1);
  await app.wait(A_MINUTE);
  app.db.planPrices.update(id, { amount_cents: 5000 });

  await app.pressAll([`price-row-${id}`, 'price-audience', 'price-audience-option-member']);
  await app.press('Desar');
  expect(app.sent('PATCH', /prices/)).toMatchObject([{ amount_cents: 5000, audience: 'member' }]);
});

test('a group that a colleague has closed is not opened again by a form left open', async () => {
  const page = `/admin/activitats/${ACTIVITY.training}/schedules/${GROUP.aleviMonday}`;
  const app = await startApp(page, { as: 'admin' });
  await app.type('Ex: Entrenos dilluns', 'Dilluns');
  app.db.schedules.update(GROUP.aleviMonday, { is_active: false });
  await app.wait(A_MINUTE);

  await app.press('save-schedule');
  expect(app.sent('PATCH', /schedules/)).toMatchObject([{ is_active: false, name: 'Dilluns' }]);
});

test('an allergy that the family adds meanwhile survives the save of its profile', async () => {
  const app = await startApp(`/admin/jugadors/${PLAYER.pau}`, { as: 'admin' });
  await app.press('hub-edit-data');
  app.db.players.update(PLAYER.pau, { allergies: 'Gluten' });
  await app.wait(A_MINUTE);

  await app.press('player-save-btn');
  expect(app.sent('PATCH', /players/)).toMatchObject([{ allergies: 'Gluten' }]);
});
