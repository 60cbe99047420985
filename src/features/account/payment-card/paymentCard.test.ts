import { deepLinkTo } from '@/platform/links';
import { device } from '@test/fakes';
import { finishHostedPage } from '@test/hostedPage';
import { startApp, type App } from '@test/startApp';

import { cardLine } from './cardRules';

const SCREEN = '/(app)/compte/metode-pagament';
const SETUP = '/me/setup-intent';

const startWithoutCard = (query = '') => startApp(SCREEN + query, { as: 'singleChildFamily' });

async function comeToForeground(app: App) {
  await device.setAppState('active');
  await app.settle();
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
  await app.sees('method-processing');

  await finishHostedPage(app, 'pay');
  await app.sees('method-processing');
  await app.wait(3000);
  expect(await app.sees('method-card')).toHaveTextContent(/^MASTERCARD •••• 4444/);

  const asked = app.requests('GET', '/me').length;
  await app.wait(20_000);
  expect(app.requests('GET', '/me')).toHaveLength(asked);
});

test('a wait lasts a minute from the last return to the app, and can be started again', async () => {
  const app = await startWithoutCard('?setup=1');
  await app.wait(50_000);
  await comeToForeground(app);
  await app.wait(50_000);
  await app.sees('method-processing');

  await app.wait(10_000);
  await app.sees('method-expired');
  await app.press('method-recheck');
  await app.sees('method-processing');
});

test('every cancelled page ends the wait, whenever the app comes to the foreground', async () => {
  const app = await startWithoutCard();
  await app.press('save-method');
  await app.wait(1000);
  await comeToForeground(app);
  await finishHostedPage(app, 'cancel');
  await app.seesNo('method-processing');

  await app.press('save-method');
  await app.sees('method-processing');
  await finishHostedPage(app, 'cancel');
  await comeToForeground(app);
  await app.seesNo('method-processing');
  await app.wait(61_000);
  await app.seesNo('method-expired');
  expect(await app.sees('save-method')).toBeEnabled();
});

test.each<[string, (app: App) => unknown]>([
  ['has no address', (app) => app.answer('POST', SETUP, { data: {} })],
  ['does not open', () => (device.opensUrls = false)],
])('a page that %s is an error, with no wait left running', async (_, spoil) => {
  const app = await startWithoutCard();
  spoil(app);
  await app.press('save-method');
  await app.sees('Hi ha hagut un error. Torna-ho a provar.');
  await app.seesNo(/Si acabes de guardar-la/);
  expect(await app.sees('save-method')).toBeEnabled();
});
