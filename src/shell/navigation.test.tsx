/*
 * Checks guards, sign-out, backward steps and tabs with almost every page replaced by a bare one,
 * so that only the navigation around the pages is under test. Page shows its own segments and a
 * back button, and SignOutPage offers the real sign-out. The start helper passes both to startApp
 * under their route files, and the tests then move about and read the resulting path, segments or
 * stores.
 */
import { act } from '@testing-library/react-native';
import { router, useSegments } from 'expo-router';

import { useAuthStore } from '@/store/auth.store';
import { usePlayerStore } from '@/store/player.store';
import { Button } from '@/ui';
import { startApp } from '@test/startApp';

import { BackScreen } from './BackScreen';
import { useSignOut } from './endSession';
import { routes } from './routes';
import { StackLayout } from './StackLayout';

function Page() {
  // The fallback is the admin home for all these pages, which is what the test with nowhere to go
  // relies on.
  return (
    <BackScreen title={useSegments().join('/')} backTestID="back" fallback={routes.admin.home} />
  );
}

function SignOutPage() {
  // The button calls the logout that useSignOut returns, so the test goes through the real request
  // and clearing of the stores.
  return (
    <BackScreen title="Compte" rightSlot={<Button onPress={useSignOut().logout}>Surt</Button>} />
  );
}

/**
 * Route files that get the bare page. A test that visits another route needs its file added here
 * or in the map below.
 */
const pages = [
  '(app)/index',
  '(app)/admin/index',
  '(app)/admin/usuaris/index',
  '(app)/admin/usuaris/[id]',
  '(app)/admin/league/partit/[id]',
  '(app)/club/index',
  '(app)/jugadors/[id]/index',
  '(app)/monedes',
  '(app)/taula/index',
  '(auth)/login',
  '(onboarding)/create-player',
  '(public)/club/index',
];
/**
 * The account gets its own page because it needs the sign-out button, and the children's folder
 * gets a layout so that its screens form a stack.
 */
const screens = {
  ...Object.fromEntries(pages.map((file) => [file, Page])),
  '(app)/compte/index': SignOutPage,
  '(app)/jugadors/_layout': () => <StackLayout />,
};

/**
 * The screens come after the caller's options, so they win over any that a test passes.
 */
const start: typeof startApp = (path, options) => startApp(path, { ...options, screens });

describe('guards', () => {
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
    const app = await start(path, { as });
    expect(app.segments().join('/')).toBe(screen);
  });

  test('a table official moves between a match and the other tabs', async () => {
    const app = await start('/taula', { as: 'tableOfficial' });
    await app.go(routes.admin.league.match(12));
    await app.press('tab-compte');
    await app.isAt('/compte');
    // Another match is opened after the first one was left in its tab, and match 13 must show
    // rather than the 12 opened earlier.
    await app.go(routes.admin.league.match(13));
    await app.isAt('/admin/league/partit/13');
  });

  test('signing out without a network forgets the family and shows the public site', async () => {
    const app = await start('/compte', { as: 'family' });
    app.drop('POST', '/auth/logout');
    await app.press('Surt');
    // One request and no more: the failed call is not repeated, and the local sign-out goes ahead
    // without an answer.
    expect(app.sent('POST', '/auth/logout')).toHaveLength(1);
    expect(app.segments()).toEqual(['(public)']);
    expect(useAuthStore.getState().refreshToken).toBeNull();
    expect(usePlayerStore.getState()).toMatchObject({ selectedPlayer: null, players: [] });
  });
});

describe('going back', () => {
  test('retraces the user’s steps across stacks and tabs', async () => {
    const app = await start('/', { as: 'admin' });
    for (const route of [routes.admin.users, routes.admin.user(4), routes.coins()]) {
      await app.go(route);
    }
    // The last visit, coins, is where the user stands, so the first back leads to user 4, then to
    // the list and then to the home.
    for (const path of ['/admin/usuaris/4', '/admin/usuaris', '/']) {
      await app.press('back');
      await app.isAt(path);
    }
    // The path / is shared with the public landing page; the segments tell that this is the
    // members' home.
    expect(app.segments()).toEqual(['(app)']);
  });

  test('pops a screen that was pushed, leaving no copy behind', async () => {
    const app = await start('/admin', { as: 'admin' });
    await app.go(routes.admin.users);
    await app.press('back');
    await app.isAt('/admin');
    // A back that opened /admin anew on top would give the same path but leave a screen to
    // dismiss.
    expect(router.canDismiss()).toBe(false);
  });

  test('takes a visitor to the public pages that share a path with signed-in ones', async () => {
    const app = await start('/');
    await app.go(routes.public.club);
    await app.go(routes.login);
    await app.press('back');
    // Segments are compared because the path /club would be the same for the members' page.
    expect(app.segments()).toEqual(['(public)', 'club']);
    await app.press('back');
    expect(app.segments()).toEqual(['(public)']);
  });

  test('opens the fallback when there is nowhere to go', async () => {
    // The login is the first screen opened, with no earlier step to return to, so the button uses
    // the page's fallback.
    const app = await start('/(auth)/login', { as: 'admin' });
    await app.press('back');
    await app.isAt('/admin');
  });
});

describe('tabs', () => {
  test('pressing the open admin tab returns to its first screen', async () => {
    const app = await start('/admin/usuaris/4', { as: 'admin' });
    await app.press('tab-admin');
    await app.isAt('/admin');
    await app.seesNo('tab-club');
    await app.seesNo('header-player-select');
  });

  test('the switcher opens the chosen child’s file and names the tab after the child', async () => {
    const app = await start('/', { as: 'family' });
    const sibling = usePlayerStore.getState().players[1];
    await app.press('header-player-select');
    await app.press(`switcher-player-${sibling?.id}`);
    await app.isAt(`/jugadors/${sibling?.id}`);
    await app.seesNo('El teu espai');
    expect(app.texts('tab-jugadors')).toContain(sibling?.first_name);
  });

  test('a pending switcher opens once, and leads to adding a child', async () => {
    const app = await start('/', { as: 'family' });
    // The store is written from outside any component, so act is needed for the switcher to be
    // drawn before the press.
    await act(async () => usePlayerStore.getState().setPendingSwitcher(true));
    await app.press('btn-add-player');
    await app.isAt('/create-player');
    expect(app.params()).toEqual({ mode: 'add' });
    await app.goBack();
    await app.sees('tab-index');
    await app.seesNo('El teu espai');
  });
});
