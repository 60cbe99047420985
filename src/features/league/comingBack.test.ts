import { t } from '@/i18n';
import { choose } from '@test/choose';
import { device } from '@test/fakes';
import { type App, startApp } from '@test/startApp';

import type { DemoAccount } from '../../../demo-server/accounts';
import { CATEGORY, MARKET_WINDOW, TEAM } from '../../../demo-server/ids';

/** Everything on screen loads again. */
async function comeBackLater(app: App) {
  await device.setAppState('background');
  await app.wait(60_000);
  await device.setAppState('active');
}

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
  await comeBackLater(app);
  await app.settle();
  const sent = () => app.sent('POST', /(vote|open|close)$/);
  await app.press(control);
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
  await comeBackLater(app);
  await app.settle();
  expect(app.texts(category)).toEqual(before);
});

type Reload = {
  list: string;
  path: string;
  as?: DemoAccount;
  category?: string;
  /** A pattern takes all that the screen shows of one kind. */
  source: string | RegExp;
  empty: string;
};

test.each<Reload>([
  {
    list: 'calendar',
    path: '/admin/league/jornades',
    source: '/admin/league/matches',
    empty: 'league-rounds-empty',
  },
  {
    list: 'list of teams',
    path: '/admin/league',
    source: '/admin/teams',
    empty: t('league.teams.empty'),
  },
  {
    list: 'list of market windows',
    path: '/admin/league/mercat',
    source: '/admin/league/market-windows',
    empty: 'market-windows-empty',
  },
  {
    list: 'table',
    path: '/admin/league/classificacio',
    category: 'league-standings-category',
    source: '/admin/league/standings',
    empty: 'league-standings-empty',
  },
  {
    list: 'market window',
    path: `/admin/league/mercat/${MARKET_WINDOW.open}`,
    source: '/admin/league/market-windows',
    empty: 'market-window-missing',
  },
  {
    list: 'list of transfers',
    path: `/admin/league/mercat/${MARKET_WINDOW.open}`,
    source: '/admin/league/transfers',
    empty: 'market-transfers-empty',
  },
  {
    list: 'staff of a team',
    path: `/admin/league/${TEAM.pau}`,
    source: /staff$/,
    empty: t('league.staff.empty'),
  },
  {
    list: 'table of a family',
    path: '/league',
    as: 'family',
    source: '/league/standings',
    empty: 'league-standings-empty',
  },
])('a $list that failed to load is not called empty while it loads again', async (row) => {
  const app = await startApp(row.path, {
    as: row.as ?? 'admin',
    prepare: ({ fail }) => fail('GET', row.source, 403),
  });
  if (row.category) await choose(app, row.category, CATEGORY.alevi);
  await app.seesNo(t('common.loading'));

  app.hold('GET', row.source);
  await comeBackLater(app);
  await app.sees(t('common.loading'));
  await app.seesNo(row.empty);
});
