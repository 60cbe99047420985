/*
 * Drives the app through the frame of a player's file: which child ends up selected, where a file
 * that cannot be shown leads, and where going back ends. Each test starts the app anew in a role,
 * moves through it as a user would, and judges by the path, the title or the store. Refusals and
 * lost connections are set up before the step that must meet them.
 */
import type { TavmirRole } from '@/api-client';
import { selectedPlayerId, usePlayerStore } from '@/store/player.store';
import { startApp } from '@test/startApp';
import { swipeBack } from '@test/swipe';

import { PLAYER, SESSION, USER } from '../../../../demo-server/ids';

/**
 * The tests count on `pau` being the child selected when the family starts, `laia` being a
 * sibling, and `nil` being a child whom the family's own role cannot open.
 */
const { pau, laia, nil } = PLAYER;
const file = (id: number | string, rest = '') => `/(app)/jugadors/${id}${rest}`;
const selectedId = () => usePlayerStore.getState().selectedPlayer?.id;

describe('the selected child', () => {
  test('becomes the one whose file the family opens, on every tab', async () => {
    const app = await startApp(file(laia), { as: 'family' });
    expect(selectedId()).toBe(laia);

    await app.press('tab-profile-health');

    await app.isAt(`/jugadors/${laia}/salut`);
    expect(app.texts('player-file-title')).toEqual(['Laia']);
  });

  // The switch is made once from a tab of the file and once from `tab-index`, which is not one of
  // them.
  test.each(['tab-profile-stats', 'tab-index'])(
    'is not taken back by the open file when the switcher is used from %s',
    async (tab) => {
      const app = await startApp(file(pau), { as: 'family' });
      await app.press(tab);
      await app.press('header-player-select');
      // Collects each selection on the way, so a short jump back to `pau` fails the test even if
      // `laia` is selected in the end.
      const selections = new Set<number | undefined>();
      const stop = usePlayerStore.subscribe((now, before) => {
        if (now.selectedPlayer !== before.selectedPlayer) selections.add(selectedId());
      });

      await app.press(`switcher-player-${laia}`);
      stop();

      await app.isAt(`/jugadors/${laia}`);
      expect(app.texts('player-file-title')).toEqual(['Laia']);
      expect([...selections]).toEqual([laia]);
    },
  );

  test.each<{ roles: TavmirRole[] }>([{ roles: ['coach'] }, { roles: ['coach', 'guardian'] }])(
    'stays empty for the roles $roles without children',
    async ({ roles }) => {
      const app = await startApp('/', {
        as: 'coach',
        prepare: ({ db }) => db.users.update(USER.coach, { roles }),
      });
      // The file itself opens, but its child must not become the selected one, not even when the
      // coach is a guardian too.
      await app.go(file(pau));

      expect(app.texts('player-file-title')).toEqual(['Pau']);
      expect(selectedPlayerId(usePlayerStore.getState())).toBeNull();
    },
  );
});

describe('a file that cannot be shown', () => {
  // `nil` is a well-formed id that gets refused; the other two are no ids at all.
  test.each([nil, 'abc', '-8'])("gives way to the selected child's: %s", async (id) => {
    const app = await startApp('/(app)', { as: 'family' });

    await app.go(file(id));

    await app.isAt(`/jugadors/${pau}`);
    // The pattern matches a path whose id does not start with a digit, so 'abc' and '-8' must be
    // turned down before any request.
    expect(app.requests('GET', /^\/players\/\D/)).toEqual([]);
  });

  test.each([
    ["a sibling's sessions", [], '/sessions'],
    ["a sibling's, seen before", [`switcher-player-${laia}`, `switcher-player-${pau}`], ''],
  ])("gives way to the selected child's when refused: %s", async (_, visits, tab) => {
    const app = await startApp('/(app)', { as: 'family' });
    for (const child of visits) await app.pressAll(['header-player-select', child]);
    // Set only after the visits, so in the second case the sibling's record has already been
    // loaded, and the refusal must outweigh it.
    app.fail('GET', `/players/${laia}`, 403);

    await app.go(file(laia, tab));

    await app.isAt(`/jugadors/${pau}`);
    expect(selectedId()).toBe(pau);
  });

  test('does not give way back and forth when both are refused', async () => {
    const app = await startApp('/(app)', { as: 'family' });
    // Refuses every player's record, so `pau`, to whom `laia` gives way, fails as well and must
    // not send the user back.
    app.fail('GET', /^\/players\/\d+$/, 403);
    await app.go(file(laia));
    expect(app.path()).toBe(`/jugadors/${pau}`);
  });

  // The family's selected child is the very one that fails, and the coach has no child selected.
  test.each([
    ['family', pau],
    ['coach', 'abc'],
  ] as const)('stays, untitled, when the %s has no other to go to', async (as, id) => {
    const app = await startApp(file(id), {
      as,
      prepare: ({ fail }) => fail('GET', `/players/${pau}`, 403),
    });

    expect(app.path()).toBe(`/jugadors/${id}`);
    await app.seesNo('player-file-title');
  });
});

test('the file of another child stays open when the connection fails on the way', async () => {
  const app = await startApp('/(app)', {
    as: 'family',
    // The added role lets the family open a child who is not its own.
    prepare: ({ db }) => db.users.update(USER.family, { roles: ['guardian', 'admin'] }),
  });
  await app.go(file(nil, '/stats'));
  // Every later GET is dropped once the file has loaded, so coming back to the app meets a lost
  // connection, not a refusal.
  app.drop('GET', /./);
  await app.comeBackLater();
  // Leaves time for a wrong redirect to happen; checked at once, the path could still be right.
  await app.wait(1000);
  await app.isAt(`/jugadors/${nil}/stats`);
});

describe('going back', () => {
  test('closes the file, which a visit to the coins does not', async () => {
    const app = await startApp('/(app)', { as: 'family' });
    await app.press('tab-jugadors');
    await app.press('Editar');
    await app.press('player-coin-wallet-see');
    await app.goBack();
    await app.sees('edit-player-first-name');

    await app.goBack();
    await app.isAt('/');
    // The name changes while the file is closed. Seeing both 'Editar' and the new name proves that
    // neither the half-open form nor the old record was kept.
    app.db.players.update(pau, { first_name: 'Paulet' });
    await app.press('tab-jugadors');

    await app.sees('Editar');
    expect(app.texts('player-file-title')).toEqual(['Paulet']);
  });

  // Back leads to the page visited before the file, not through the three tabs and not to the
  // agenda in `from`.
  test('leaves the file at once, however many tabs were seen', async () => {
    const app = await startApp('/(app)', { as: 'family' });
    await app.go(file(pau, '?from=/(app)/agenda'));
    for (const tab of ['health', 'stats', 'timeline']) await app.press(`tab-profile-${tab}`);

    await app.press('Enrere');

    await app.isAt('/');
    await app.sees('home-welcome');
  });

  // The app starts on the file, so no earlier page exists and `from` decides. A path with two
  // leading slashes would name another host, so the list of players is used instead.
  test.each([
    ['/(app)/coach/jugadors', '/coach/jugadors'],
    ['//example.com', '/jugadors'],
  ])('from a link with the return path %s leads to %s', async (from, path) => {
    const app = await startApp(file(pau, `?from=${encodeURIComponent(from)}`), { as: 'coach' });

    await app.press('Enrere');

    await app.isAt(path);
  });

  // On the root of a tab the swipe leaves the file; on a page deeper inside a tab the frame's
  // gesture is off, and the path stays.
  test.each([
    ['/salut', '/'],
    [
      `/sessions/recuperar/${SESSION.pauAbsent}`,
      `/jugadors/${pau}/sessions/recuperar/${SESSION.pauAbsent}`,
    ],
  ])('by a swipe on %s ends at %s', async (page, path) => {
    const app = await startApp('/(app)', { as: 'family' });
    await app.go(file(pau, page));

    await swipeBack('tab-profile-health');

    await app.isAt(path);
  });
});
