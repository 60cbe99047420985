/*
 * Pins down how access levels are compared, grouped and allowed, mostly at the edges: unknown
 * codes, missing values and sub-folders.
 */
import type { MediaAccessLevel, MediaFolder } from '@/api-client';

import { carpetesMesObertesPrimer, esEsborrany, esMesObert, potPortarNivell } from './accessLevels';

/**
 * The cast lets a code outside the three known levels past the type checker.
 */
const UNKNOWN = 'staff' as MediaAccessLevel;

// An unknown level is never more open than another, on either side. On the left its index of -1
// would beat every known one, so it needs the explicit membership check.
test.each([
  ['public', 'registrats', true],
  ['registrats', 'club', true],
  ['club', 'public', false],
  ['registrats', 'registrats', false],
  [UNKNOWN, 'club', false],
  ['public', UNKNOWN, false],
] as const)('%s is more open than %s: %s', (a, b, expected) => {
  expect(esMesObert(a, b)).toBe(expected);
});

test('folders are regrouped from the most open, and an unknown level counts as the club', () => {
  const folders = ([UNKNOWN, 'public', null, 'registrats', 'public'] as const).map(
    (access_level, id): MediaFolder => ({ id, name: '', scope: 'club', access_level }),
  );
  // The ids are the positions in the list above: 1 and 4 are public, 3 is 'registrats', and the
  // unknown 0 and the null 2 end up with the club. Within a group the incoming order stays.
  expect(carpetesMesObertesPrimer(folders).map(({ id }) => id)).toEqual([1, 4, 3, 0, 2]);
});

test.each([
  [{ scope: 'club' }, true, true],
  [{ scope: 'club' }, false, false],
  [{ scope: 'club', parent_id: 3 }, true, false],
  [{ scope: 'activity' }, true, false],
] as const)('%j, managed: %s, carries a level: %s', (folder, canManage, expected) => {
  expect(potPortarNivell(folder, canManage)).toBe(expected);
});

// The empty object stands for an asset without the field, which must not be taken for a draft.
test('only a null publication date makes a draft', () => {
  expect([{ published_at: null }, {}].map(esEsborrany)).toEqual([true, false]);
});
