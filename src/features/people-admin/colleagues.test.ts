/*
 * Checks that a form opened on older data does not undo what someone else has changed meanwhile.
 * The tests write the colleague's change straight into the demo database, save the form and look
 * at the body of the PATCH. The last test covers the loading itself: none in the background, one
 * request on return.
 */
import { device } from '@test/fakes';
import { type App, startApp } from '@test/startApp';

import { ACTIVITY, GROUP, PLAN, PLAYER, priceId } from '../../../demo-server/ids';

const A_MINUTE = 60_000;
const GROUP_PAGE = `/admin/activitats/${ACTIVITY.training}/schedules/${GROUP.aleviMonday}`;
const GROUP_API = `/admin/activities/${ACTIVITY.training}/schedules/${GROUP.aleviMonday}`;

test("a price opened from an old list does not undo a colleague's new amount", async () => {
  const app = await startApp(`/admin/cataleg/${PLAN.clinic}`, { as: 'admin' });
  const id = priceId(PLAN.clinic, 1);
  // The minute passes before the change and nothing waits after it, so the row is pressed while
  // the list still holds the old amount.
  await app.wait(A_MINUTE);
  app.db.planPrices.update(id, { amount_cents: 5000 });

  await app.pressAll([`price-row-${id}`, 'price-audience', 'price-audience-option-member']);
  await app.press('Desar');
  expect(app.sent('PATCH', /prices/)).toMatchObject([{ amount_cents: 5000, audience: 'member' }]);
});

test('an allergy that the family adds meanwhile survives the save of its profile', async () => {
  const app = await startApp(`/admin/jugadors/${PLAYER.pau}`, { as: 'admin' });
  await app.press('hub-edit-data');
  // The form is already open here and the test never touches its allergies, so the saved value has
  // to be the one written now.
  app.db.players.update(PLAYER.pau, { allergies: 'Gluten' });
  await app.wait(A_MINUTE);

  await app.press('player-save-btn');
  expect(app.sent('PATCH', /players/)).toMatchObject([{ allergies: 'Gluten' }]);
});

/**
 * Saves a form of another kind earlier in the same session, so that anything left over from that
 * save exists before the group opens.
 */
async function saveAnotherForm(app: App) {
  await app.press('club-row-1');
  await app.type('Ex: CF Tavmir', 'Nom nou');
  await app.press('Desar');
}

/**
 * Requests for the group fail for a whole minute, then work again. The form has to catch up during
 * the wait that the test makes afterwards.
 */
async function loseConnection(app: App) {
  const reconnect = app.drop('GET', GROUP_API);
  await app.wait(A_MINUTE);
  reconnect();
}

type Step = (app: App) => Promise<void>;

// The step "before" runs ahead of the group page, and "meanwhile" runs after the name is typed but
// before the colleague closes the group.
test.each<[string, { before?: Step; meanwhile?: Step }]>([
  ['the form was left open', {}],
  ['another form was saved before', { before: saveAnotherForm }],
  ['the connection failed for a while', { meanwhile: loseConnection }],
])('a group that a colleague has closed stays closed when %s', async (_, steps) => {
  const app = await startApp('/admin/clubs', { as: 'admin' });
  await steps.before?.(app);
  await app.go(GROUP_PAGE);
  await app.type('Ex: Entrenos dilluns', 'Dilluns');
  await steps.meanwhile?.(app);
  app.db.schedules.update(GROUP.aleviMonday, { is_active: false });
  await app.wait(A_MINUTE);

  await app.press('save-schedule');
  // Both changes must be in one body: the colleague's is_active and the name typed here before it.
  expect(app.sent('PATCH', /schedules/)).toMatchObject([{ is_active: false, name: 'Dilluns' }]);
});

test('a form left open in the background loads nothing, and is up to date on return', async () => {
  const app = await startApp(GROUP_PAGE, { as: 'admin' });
  await device.setAppState('background');
  // Emptying the log drops the page's first load from the count, so what follows counts only
  // requests made since going to the background.
  app.log.length = 0;
  await app.wait(A_MINUTE);
  expect(app.requests('GET', GROUP_API)).toEqual([]);
  await device.setAppState('active');
  await app.settle();
  expect(app.requests('GET', GROUP_API)).toHaveLength(1);
});
