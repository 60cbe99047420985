/*
 * Checks that a list which returns in another order neither misdirects a tap nor changes a choice.
 * Each test opens a screen, reverses what the server will answer and comes back to the app later.
 */
import { startApp } from '@test/startApp';

import type { DemoAccount } from '../../../demo-server/accounts';

test.each<[string, DemoAccount, string, string, RegExp]>([
  ['vote', 'family', '/league/propostes', '/league/proposals', /^proposal-\d+-accept$/],
  [
    'switch',
    'admin',
    '/admin/league/mercat',
    '/admin/league/market-windows',
    /^market-window-toggle-/,
  ],
])('no %s reaches the row that slid under the finger', async (_, as, path, list, control) => {
  const app = await startApp(path, { as });
  app.edit<{ data: unknown[] }>('GET', list, ({ data }) => data.reverse());
  await app.comeBackLater();
  const sent = () => app.sent('POST', /(vote|open|close)$/);
  await app.press(control);
  // The first press follows the reordering at once and must send nothing. A second later the same
  // control sends exactly one request, so the block is temporary.
  expect(sent()).toEqual([]);
  await app.wait(1000);
  await app.press(control);
  expect(sent()).toHaveLength(1);
});

test('an administrator stays in their category when another comes first in the list', async () => {
  const app = await startApp('/admin/league/jornades', { as: 'admin' });
  const category = 'league-rounds-filter-category';
  const before = app.texts(category);
  app.edit<unknown[]>('GET', '/admin/categories', (categories) => categories.reverse());
  await app.comeBackLater();
  expect(app.texts(category)).toEqual(before);
});
