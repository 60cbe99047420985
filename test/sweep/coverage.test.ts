/*
 * Keeps three lists in step: the screen files on disk, the rows of the route table, and the
 * addresses in `routes`. The files are read from `src/app`, relative to the directory the tests
 * run in, and the other two are compared with them. A screen that is added, renamed or removed
 * therefore fails here until both lists follow.
 */
import { readdirSync } from 'node:fs';

import { routes } from '@/shell/routes';

import { ROUTE_TABLE } from './routeTable';

/**
 * Paths take the form the route table uses: `(app)\admin\index.tsx` on Windows becomes
 * `(app)/admin/index`. Layouts are dropped because they have no address of their own.
 */
const SCREEN_FILES = readdirSync('src/app', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !file.endsWith('_layout.tsx'))
  .map((file) => file.replaceAll('\\', '/').replace(/\.tsx$/, ''));

/** Every address in `routes`. Each argument is 1, which also serves as an empty query. */
function addresses(entry: unknown): string[] {
  if (typeof entry === 'string') return [entry];
  // JavaScript ignores surplus arguments, so three serve any builder with up to three parameters.
  if (typeof entry === 'function') return [entry(1, 1, 1)];
  return Object.values(entry as object).flatMap(addresses);
}

/**
 * Builds the address that `routes` should give when called with ones: `(app)/jugadors/[id]/index`
 * becomes `/(app)/jugadors/1`. The top `index` is left with an empty string, which the fallback
 * turns into `/`. Route groups stay in the address, so the entries in `routes` must carry them
 * too.
 */
function addressOf(file: string): string {
  return `/${file}`.replace(/\/index$/, '').replace(/\[\w+\]/g, '1') || '/';
}

test('the sweep opens every screen, and nothing else', () => {
  // Sets are compared because a file may have several rows, one for each role that sees it
  // differently.
  expect(new Set(ROUTE_TABLE.map(({ file }) => file))).toEqual(new Set(SCREEN_FILES));
});

test('every address in `routes` is a screen’s, and every screen has one', () => {
  // The not-found screen answers addresses that match nothing, so it has none to list.
  const screens = SCREEN_FILES.filter((file) => file !== '+not-found').map(addressOf);
  // Sorted arrays keep duplicates, unlike the sets above, so two entries that give the same
  // address fail.
  expect(addresses(routes).sort()).toEqual(screens.sort());
});
