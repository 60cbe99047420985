/*
 * Checks who gets to see the guarded screens by opening them in the real app as an account, or a
 * visitor, that should be kept out. A refused account must land on the home screen with none of
 * the area's own loads in the request log, so a guard that redirects only after the screen has
 * begun loading fails as well. The visitor's case walks the signed-in rows of the route table
 * inside one running app, and a new row there is covered without a change here.
 */
import type { DemoAccount } from '../../demo-server/accounts';
import { startApp } from '../startApp';
import { ROUTE_TABLE } from './routeTable';
import { routeUrl } from './routeUrl';

/** A screen of each guarded area, the accounts it sends home, and the loads that are its own. */
const AREAS: [string, DemoAccount[], RegExp][] = [
  ['/admin/pagaments', ['family', 'coach', 'tableOfficial'], /^\/admin\//],
  ['/admin/jugadors/7/editar', ['family', 'coach', 'tableOfficial'], /^\/admin\//],
  ['/admin/league/partit/1', ['family', 'coach'], /^\/admin\//],
  ['/coach/jugadors', ['family', 'tableOfficial'], /^\/coach.*players/],
  ['/taula', ['family', 'coach'], /league\/matches/],
  ['/club/reserves', ['coach', 'admin', 'tableOfficial'], /^\/club\//],
  ['/sessions/publicar?sessionId=999', ['family', 'tableOfficial'], /999/],
];

// Each area is spread into one case per refused account, so '/taula' with family and coach gives
// two tests, each with an app and a back end of its own.
test.each(AREAS.flatMap(([path, accounts, loads]) => accounts.map((as) => ({ path, as, loads }))))(
  '$path sends $as home without loading anything',
  async ({ path, as, loads }) => {
    // `startApp` settles before it returns, so a redirect made on opening is over when the next
    // lines look.
    const app = await startApp(path, { as });
    expect(app.segments()).toEqual(['(app)']);
    // The pattern names just the area's own loads, because the home screen that the account lands
    // on makes requests of its own.
    expect(app.requests('GET', loads)).toEqual([]);
  },
);

// This redirect leads to another screen of the same child and not home, which is why it has no
// place in `AREAS`: the 7 in the path has to survive it.
test('a family that opens an evaluation form is shown the child’s statistics', async () => {
  const app = await startApp('/jugadors/avaluar/7', { as: 'family' });
  await app.isAt('/jugadors/7/stats');
});

test('a visitor is shown the public site in place of every signed-in screen', async () => {
  const app = await startApp('/');
  // Files are collected, not asserted one by one, so that a failure lists every screen that let
  // the visitor in and not just the first.
  const admitted = [];
  // Sign-in, public and not-found rows are left out, since a visitor may open those.
  for (const row of ROUTE_TABLE.filter(({ file }) => /^\((app|onboarding)\)/.test(file))) {
    await app.go(routeUrl(row));
    // The first segment is the route group, so any public screen will do as the replacement.
    if (app.segments()[0] !== '(public)') admitted.push(row.file);
  }
  expect(admitted).toEqual([]);
});
