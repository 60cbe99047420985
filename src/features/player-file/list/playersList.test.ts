/*
 * Checks the players list by role: whom it shows, where a press or the back button leads, and what
 * stands in for an empty or failed list. Each case starts the app with a role and, where needed,
 * altered server data.
 */
import type { Player } from '@/api-client';
import { startApp } from '@test/startApp';

import { PLAYER } from '../../../../demo-server/ids';

const LIST = '/(app)/jugadors';

test("a family sees its own children, and opens a child's file", async () => {
  const app = await startApp(LIST, {
    as: 'family',
    // The ninth birthday falls one day after the test clock's 18 November 2026, so the age must
    // still be 8; subtracting the years alone would give 9.
    prepare: ({ db }) => db.players.update(PLAYER.laia, { birth_date: '2017-11-19' }),
  });
  expect(app.all(/^player-item-/)).toHaveLength(2);
  expect(app.texts(`player-item-${PLAYER.laia}`)).toContain('8 anys');

  await app.seesNo('Enrere');

  await app.press(`player-item-${PLAYER.laia}`);

  await app.isAt(`/jugadors/${PLAYER.laia}`);
});

test('opened from another screen, the list leads back there', async () => {
  const app = await startApp('/(app)', { as: 'newFamily' });
  await app.press('tab-jugadors');

  await app.press('Enrere');

  await app.sees('home-add-first-player');
});

test('a coach sees the active players, but opens none without full access', async () => {
  const app = await startApp(LIST, {
    as: 'coach',
    prepare: ({ edit }) =>
      edit<{ data: Player[] }>('GET', '/players', (body) => {
        // Every row loses full access, so whichever one is pressed must leave the path unchanged.
        body.data = body.data.map((player) => ({ ...player, full_access: false }));
      }),
  });
  expect(app.requests('GET', '/players')[0]?.query).toEqual({ is_active: 'true' });

  await app.press(/^player-item-/);

  expect(app.path()).toBe('/jugadors');
});

test.each([
  ['newFamily', 'players-add-first', 'Sense dades'],
  ['coach', 'Sense dades', 'players-add-first'],
] as const)('with nobody to list, %s sees %s', async (as, shown, hidden) => {
  const app = await startApp(LIST, { as, prepare: ({ answer }) => answer('GET', '/players', []) });

  await app.sees(shown);
  await app.seesNo(hidden);
});

test('a failed load does not tell a family that it has no children', async () => {
  const app = await startApp(LIST, {
    as: 'family',
    // A family's children come from this address, not from the /players list that a coach gets.
    prepare: ({ fail }) => fail('GET', '/guardians/me/players', 403),
  });
  await app.sees("Alguna dada no s'ha pogut carregar.");
  await app.seesNo('players-add-first');
});
