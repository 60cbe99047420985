/*
 * Follows the saving of a card from the button through the hosted page to the record that confirms
 * it, mostly in the whole app and with the clock moved by hand. The cases vary the order and the
 * delay of links, foreground events and time limits, since these may come in many ways. Whether a
 * wait is running is judged by counting the profile requests.
 */
import { deepLinkTo } from '@/platform/links';
import { device } from '@test/fakes';
import { finishHostedPage } from '@test/hostedPage';
import { startApp, type App } from '@test/startApp';

import { cardLine } from './cardRules';
import { cardWaitReducer } from './cardWait';

const SCREEN = '/(app)/compte/metode-pagament';
const SETUP = '/me/setup-intent';

/**
 * This user has no saved card, while the `family` user of other cases has one.
 */
const startWithoutCard = (query = '') => startApp(SCREEN + query, { as: 'singleChildFamily' });

async function comeToForeground(app: App) {
  await device.setAppState('active');
  await app.settle();
}

/** How often the record is asked for in the next six seconds. */
async function pollsOf(app: App) {
  // With a poll every three seconds, six seconds are enough to tell a running wait from an ended
  // one.
  const before = app.requests('GET', '/me').length;
  await app.wait(6000);
  return app.requests('GET', '/me').length - before;
}

test.each([
  [{}, 'VISA •••• 4242 · Caduca 04/2027'],
  [{ payment_method_exp_year: null }, 'VISA •••• 4242'],
  [{ payment_method_last4: null }, null],
])('the card line with %j is %p', (changes, line) => {
  const card = {
    payment_method_brand: 'visa',
    payment_method_last4: '4242',
    payment_method_exp_month: 4,
    payment_method_exp_year: 2027,
  };
  expect(cardLine({ ...card, ...changes })).toBe(line);
});

test('a card counts as saved once the back end says so, and then the polling ends', async () => {
  const app = await startWithoutCard();
  await app.press('save-method');
  const link = deepLinkTo('compte/metode-pagament');
  expect(app.sent('POST', SETUP)).toEqual([
    {
      success_url: `${link}?setup=1`,
      cancel_url: `${link}?cancel=1`,
    },
  ]);
  // An opened page only starts watching; no card may be claimed before the return link says so.
  await app.seesNo('method-processing');

  await finishHostedPage(app, 'pay');
  await app.sees('method-processing');
  // One polling interval, after which the record names the new card.
  await app.wait(3000);
  expect(await app.sees('method-card')).toHaveTextContent(/^MASTERCARD •••• 4444/);

  // Twenty seconds would hold six more polls, yet the saved card must have ended them.
  const asked = app.requests('GET', '/me').length;
  await app.wait(20_000);
  expect(app.requests('GET', '/me')).toHaveLength(asked);
});

// Each row restarts the wait in its own way. In the second, the return comes 50 s into a
// confirming wait, whose limit would have gone off 10 s later.
test.each<[string, string, (app: App) => Promise<unknown>]>([
  ['a return to the app', '', comeToForeground],
  [
    'a later return to the app',
    '?setup=1',
    (app) => app.wait(50_000).then(() => comeToForeground(app)),
  ],
  ['a recheck', '?setup=1', (app) => app.wait(60_000).then(() => app.press('method-recheck'))],
])('%s polls for a minute, keeps the button and claims no card', async (_, query, restart) => {
  const app = await startWithoutCard(query);
  await restart(app);
  // The new wait is 50 s old here. Counting polls adds 6 s and the pause below 5 s, which makes 61
  // s, just past the limit of 60 s.
  await app.wait(50_000);
  await app.seesNo('method-processing');
  await app.seesNo('method-expired');
  expect(await app.sees('save-method')).toBeEnabled();
  expect(await pollsOf(app)).toBeGreaterThan(0);

  await app.wait(5000);
  await app.sees('method-expired');
  expect(await pollsOf(app)).toBe(0);
});

// Called on the reducer alone, as the late timer is hard to stage in the app. A foreground event
// moves `since` to 90 000, so a limit for 0 no longer matches; a cancellation keeps `since` at 0
// but is no longer waiting. `toBe` demands the very same object.
test('the limit of an earlier wait, gone off late, ends neither a new wait nor a cancellation', () => {
  for (const event of [{ type: 'foregrounded', at: 90_000 }, { type: 'abandoned' }] as const) {
    const wait = cardWaitReducer({ phase: 'watching', since: 0 }, event);
    expect(cardWaitReducer(wait, { type: 'timedOut', since: 0 })).toBe(wait);
  }
});

test('a request that died in the background does not hold up the card', async () => {
  const app = await startWithoutCard();
  await app.press('save-method');
  // This promise never settles, so the poll three seconds later hangs for good. Restoring the
  // route does not free it; only the request made on the return to the foreground does.
  const recover = app.intercept('GET', '/me', () => new Promise(() => {}));
  await app.wait(3000);
  recover();
  await comeToForeground(app);
  await finishHostedPage(app, 'pay');
  await app.wait(6000);
  await app.sees('method-card');
});

test('each completed page is confirmed, also when the foreground follows its link', async () => {
  const app = await startWithoutCard();
  // The second round opens the very same link, which counts only if the screen has cleared it. The
  // foreground event follows at once, within the two seconds of one return, and must not turn
  // `confirming` back into `watching`.
  for (let round = 0; round < 2; round += 1) {
    await app.openLink(`${deepLinkTo('compte/metode-pagament')}?setup=1`);
    await comeToForeground(app);
    await app.sees('method-processing');
    await app.wait(60_000);
    await app.sees('method-expired');
  }
});

test('a card that replaces another shows when it arrives, however long the page took', async () => {
  const app = await startApp(SCREEN, { as: 'family' });
  // With a saved card and no page opened there is nothing to wait for.
  expect(await pollsOf(app)).toBe(0);
  await app.press('change-method');
  // Longer than the limit, so the wait times out while the page is open. It must still remember
  // the VISA: otherwise the first record after the return, which still shows it, would be taken
  // for the new card.
  await app.wait(90_000);
  await comeToForeground(app);
  await finishHostedPage(app, 'pay');
  expect(await app.sees('method-card')).toHaveTextContent(/^VISA/);

  await app.wait(6000);
  expect(await app.sees('method-card')).toHaveTextContent(/^MASTERCARD/);
  expect(await pollsOf(app)).toBe(0);
});

// In neither case does the wait know the old card: a fresh start never had it, and a cancellation
// drops it. The card seen on the return is taken as the old one, which keeps the polling alive
// until the limit.
test.each([
  ['starts the app', '?setup=1', []],
  ['follows a cancellation', '?cancel=1', ['?setup=1']],
])('a return that %s watches the saved card until the wait ends', async (_, first, later) => {
  const app = await startApp(SCREEN + first, { as: 'family' });
  for (const query of later) await app.openLink(deepLinkTo('compte/metode-pagament') + query);
  expect(await pollsOf(app)).toBeGreaterThan(0);
  await app.wait(60_000);
  expect(await pollsOf(app)).toBe(0);
});

test('a page that is slow to open is not asked for again by leaving and coming back', async () => {
  const app = await startApp('/(app)/compte', { as: 'family' });
  const answer = app.hold('POST', SETUP);
  // The second visit presses the button while the first request is still held, and only one page
  // may open in the end.
  for (let visit = 0; visit < 2; visit += 1) {
    await app.go(SCREEN);
    await app.press('change-method');
    await app.goBack();
  }
  await app.letThrough(answer);
  expect(device.openedUrls).toHaveLength(1);
});

test('every cancelled page ends the wait, whenever the app comes to the foreground', async () => {
  const app = await startWithoutCard();
  await app.press('save-method');
  await app.wait(1000);
  // First round: the foreground event comes before the cancel link. The second round below has
  // them the other way about.
  await comeToForeground(app);
  await finishHostedPage(app, 'cancel');
  await app.seesNo('method-processing');

  await app.press('save-method');
  await app.sees(/Si acabes de guardar-la/);
  await finishHostedPage(app, 'cancel');
  await comeToForeground(app);
  await app.seesNo('method-processing');
  // Past the limit of any wait left running, which would have shown the warning.
  await app.wait(61_000);
  await app.seesNo('method-expired');
  expect(await app.sees('save-method')).toBeEnabled();
});

// Both faults come after the press: an answer without an address, and an address that the device
// refuses to open.
test.each<[string, (app: App) => unknown]>([
  ['has no address', (app) => app.answer('POST', SETUP, { data: {} })],
  ['does not open', () => (device.opensUrls = false)],
])('a page that %s is an error, with no wait left running', async (_, spoil) => {
  const app = await startWithoutCard();
  spoil(app);
  await app.press('save-method');
  await app.sees('Hi ha hagut un error. Torna-ho a provar.');
  // The polling hint must be gone, as no page was opened that could bring a card.
  await app.seesNo(/Si acabes de guardar-la/);
  expect(await app.sees('save-method')).toBeEnabled();
});
