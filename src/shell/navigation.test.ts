/*
 * Runs the app with its real screens to check who may open which route, what signing out clears,
 * and how the tab bar and the child switcher move the user. Each test starts at a path under a
 * role, or as a visitor when the role is undefined, and then reads the segments, the path or the
 * stores.
 */
import { act } from '@testing-library/react-native';

import { useAuthStore } from '@/store/auth.store';
import { usePlayerStore } from '@/store/player.store';
import { startApp } from '@test/startApp';

import { routes } from './routes';

describe('guards', () => {
  // The same path can lead to different groups: /club is the public page for a visitor and the
  // members' page for a family. A refused signed-in user lands on the home, as a table official
  // does for the malformed match id 12x.
  test.each([
    ['/admin', undefined, '(public)'],
    ['/club', undefined, '(public)/club'],
    ['/club', 'family', '(app)/club'],
    ['/admin/usuaris/4', 'admin', '(app)/admin/usuaris/[id]'],
    ['/admin/league/partit/12', 'tableOfficial', '(app)/admin/league/partit/[id]'],
    ['/admin/league/partit/12x', 'tableOfficial', '(app)'],
    ['/admin', 'tableOfficial', '(app)'],
    ['/admin/league/partit/12', 'family', '(app)'],
  ] as const)('%s opened as %s shows %s', async (path, as, screen) => {
    const app = await startApp(path, { as });
    expect(app.segments().join('/')).toBe(screen);
  });

  test('a table official moves between a match and the other tabs', async () => {
    const app = await startApp('/taula', { as: 'tableOfficial' });
    await app.go(routes.admin.league.match(12));
    await app.type('result-home-score', '3');
    await app.go(routes.coins());
    await app.goBack();
    // The typed score is still in its field after visiting another tab, so coming back must not
    // build the match screen anew.
    expect(await app.sees('result-home-score')).toHaveDisplayValue('3');
    await app.press('tab-compte');
    await app.isAt('/compte');
    await app.go(routes.admin.league.match(13));
    await app.isAt('/admin/league/partit/13');
  });

  test('signing out without a network forgets the family and shows the public site', async () => {
    const app = await startApp('/compte', { as: 'family' });
    app.drop('POST', '/auth/logout');
    await app.press('btn-logout');
    // The dropped request is sent exactly once, and its failure must not keep the tokens or the
    // children on the device.
    expect(app.sent('POST', '/auth/logout')).toHaveLength(1);
    expect(app.segments()).toEqual(['(public)']);
    expect(useAuthStore.getState().refreshToken).toBeNull();
    expect(usePlayerStore.getState()).toMatchObject({ selectedPlayer: null, players: [] });
  });
});

describe('tabs', () => {
  test('pressing the open admin tab returns to its first screen', async () => {
    const app = await startApp('/admin/usuaris/4', { as: 'admin' });
    await app.press('tab-admin');
    await app.isAt('/admin');
    await app.seesNo('tab-club');
    await app.seesNo('header-player-select');
  });

  test('the switcher opens the chosen child’s file and names the tab after the child', async () => {
    const app = await startApp('/', { as: 'family' });
    // The second child is taken because choosing the one already selected would not show that the
    // switcher changes anything.
    const sibling = usePlayerStore.getState().players[1];
    await app.press('header-player-select');
    await app.press(`switcher-player-${sibling?.id}`);
    await app.isAt(`/jugadors/${sibling?.id}`);
    await app.seesNo('El teu espai');
    expect(app.texts('tab-jugadors')).toContain(sibling?.first_name);
  });

  test('a pending switcher opens once, and leads to adding a child', async () => {
    const app = await startApp('/', { as: 'family' });
    await act(async () => usePlayerStore.getState().setPendingSwitcher(true));
    await app.press('btn-add-player');
    await app.isAt('/create-player');
    expect(app.params()).toEqual({ mode: 'add' });
    await app.goBack();
    await app.sees('tab-index');
    // The pending request must be used up by the first opening; otherwise the switcher would cover
    // the home again on return.
    await app.seesNo('El teu espai');
  });
});
