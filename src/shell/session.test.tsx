/*
 * Runs the shell against a demo server and a fake device, and checks what the start, loss and
 * replacement of a session do to requests, tabs, stored data and navigation. A test starts the app
 * at a path, changes the server, the device or a store, and then reads the request log, the screen
 * or the stores. The order matters: an answer is held or altered before the action that asks for
 * it, and a held one is released only after the event that it must not undo.
 */
import { act, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import type { Player } from '@/api-client';
import { useAuthStore } from '@/store/auth.store';
import { patchStoredChild, removeStoredChild, usePlayerStore } from '@/store/player.store';
import { crossAlert } from '@/ui';
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';

import type { DemoAccount } from '../../demo-server/accounts';
import { PLAYER } from '../../demo-server/ids';
import { rutaAnterior } from './back/routeHistory';

const MY_PLAYERS = '/guardians/me/players';
type Players = { data: Player[] };

/** Blank pages, so that every request in the log is the shell's own. */
const screens = { '(app)/index': () => <View />, '(app)/jugadors/index': () => <View /> };
const start: typeof startApp = (path, options) => startApp(path, { ...options, screens });

/**
 * Reads the store anew at each call, so a value kept in a constant shows what it held before the
 * next action.
 */
const family = () => usePlayerStore.getState();
/**
 * Reads what has been saved on the device, not what the auth store holds in memory. With no entry
 * the result is undefined, so a test that goes on to read a field of it fails.
 */
const storedSession = () => JSON.parse(device.secureStorage.get('tavmir-auth') ?? '{}').state;

async function signIn(app: App, account: DemoAccount) {
  await act(async () => useAuthStore.getState().setAuth(app.server.signIn(account)));
  await app.settle();
}

/** Makes the next role poll fail for good. */
async function loseSession(app: App) {
  // Both steps are needed: with only the access token expired, the poll would refresh the session
  // and go on, as the first test shows. The minute's wait gives the poll time to run.
  app.server.expireAccessTokens();
  app.server.revokeRefreshTokens();
  await app.wait(60_000);
}

describe('starting', () => {
  test('a stored session is used from the first request on, and refreshed once when it expires', async () => {
    let bearer = '';
    const app = await start('/jugadors', {
      prepare({ server }) {
        const { user, access_token: accessToken, refresh_token } = server.signIn('family');
        const state = { user, accessToken, refreshToken: refresh_token, isAuthenticated: true };
        // The same envelope that storedSession unwraps. The server's token names are changed
        // above, since the stored state spells them in camelCase.
        device.secureStorage.set('tavmir-auth', JSON.stringify({ state, version: 0 }));
        bearer = `Bearer ${accessToken}`;
      },
    });
    await app.isAt('/jugadors');
    // Must run before the token is replaced, since it compares every request so far with the first
    // bearer. Just one health check may go without it.
    const unsigned = app.log.filter(({ headers }) => headers.get('Authorization') !== bearer);
    expect(unsigned.map(({ path }) => path)).toEqual(['/health']);
    expect(app.sent('POST', '/push/token')).toEqual([
      { expoToken: 'ExponentPushToken[test]', deviceId: 'test-device', platform: 'android' },
    ]);

    app.server.expireAccessTokens();
    await app.wait(60_000);
    expect(app.sent('POST', '/auth/refresh')).toHaveLength(1);
    expect(`Bearer ${storedSession().accessToken}`).not.toBe(bearer);
    expect(storedSession().isAuthenticated).toBe(true);
  });

  test('a link into the signed-in area outlives an unreadable session, and registers no visitor', async () => {
    device.secureStorage.set('tavmir-auth', 'not json');
    const app = await start('/jugadors');
    await app.wait(4000);
    expect(app.segments()).toEqual(['(public)']);
    expect(device.notificationChannels).toEqual([]);
    expect(app.sent('POST', '/push/token')).toEqual([]);
  });

  test('a refused notification permission registers nothing', async () => {
    device.permissions.notifications = 'denied';
    const app = await start('/', { as: 'family' });
    await app.sees('tab-index');
    expect(app.sent('POST', '/push/token')).toEqual([]);
  });
});

describe('when the session is lost', () => {
  test('the next account is served nothing that was loaded for the last', async () => {
    const app = await start('/(app)', { as: 'family' });
    const child = family().selectedPlayer;
    await loseSession(app);
    expect(app.segments()).toEqual(['(public)']);
    expect(storedSession()).toMatchObject({ user: null, refreshToken: null });
    expect(device.pictureCachesCleared).not.toEqual([]);
    expect(family().selectedPlayer).toEqual(child);

    // While /me is held, the tabs have only the sign-in's own user to go by, so the family's tab
    // must go without help from a fresh answer.
    app.hold('GET', '/me');
    await signIn(app, 'admin');
    await app.sees('tab-admin');
    await app.seesNo('tab-jugadors');
  });

  test('its dialogs and the way back to its screens go with it', async () => {
    const app = await start('/(app)', { as: 'family' });
    await app.go('/compte/pagaments');
    await app.go('/compte');
    // Two dialogs, so that closing the first and letting the next take its place would fail the
    // test.
    await act(async () => {
      crossAlert('Donar de baixa en Pau?');
      crossAlert('Donar de baixa la Laia?');
    });
    await loseSession(app);
    await app.seesNo('app-dialog');
    expect(rutaAnterior()).toBeNull();
  });

  test('a write that succeeds afterwards has no sequel on screen', async () => {
    const app = await start('/compte/metode-pagament', { as: 'family' });
    // The pattern matches every path that does not begin with /auth. The write's answer waits,
    // while /auth/refresh is still answered and the session can really end.
    const release = app.holdAnswers('POST', /^\/(?!auth)/);
    await app.press('change-method');
    await loseSession(app);
    release();
    await app.settle();
    expect(device.openedUrls).toEqual([]);
  });

  test.each([
    ['expires', loseSession],
    ['gives way to another', (app: App) => signIn(app, 'admin')],
  ])('its screens unmount behind a public page when it %s', async (_, end) => {
    const app = await start('/compte', { as: 'family' });
    await app.go('/(public)/pagines');
    await end(app);
    await app.isAt('/pagines');
    // Hidden elements are included because queries leave out a screen beneath another by default;
    // a tab still mounted there would otherwise pass unnoticed.
    expect(screen.queryByTestId('tab-index', { includeHiddenElements: true })).toBeNull();
  });

  test('children that arrive afterwards are dropped', async () => {
    let release = () => {};
    const app = await start('/(app)', {
      as: 'family',
      prepare: ({ holdAnswers }) => (release = holdAnswers('GET', MY_PLAYERS)),
    });
    await loseSession(app);
    release();
    await app.settle();
    expect(family()).toMatchObject({ players: [], selectedPlayer: null });
  });

  test('a refresh that ends afterwards does not bring it back', async () => {
    const app = await start('/(app)', { as: 'family' });
    app.server.expireAccessTokens();
    // The poll meets an expired token, and its refresh stays open while the session is cleared.
    // Tokens arriving after that must not be stored, nor may a second refresh be sent.
    const release = app.hold('POST', '/auth/refresh');
    await app.wait(60_000);
    await act(async () => useAuthStore.getState().clearAuth());
    release();
    await app.settle();
    expect(app.sent('POST', '/auth/refresh')).toHaveLength(1);
    expect(storedSession()).toMatchObject({ user: null, accessToken: null });
  });
});

describe('while signed in', () => {
  test('a role granted on the server adds its tab within a minute', async () => {
    const app = await start('/(app)', { as: 'family' });
    await app.seesNo('tab-admin');
    // The role x is one the app does not keep: the stored roles end as guardian and admin, without
    // it.
    app.edit<{ tavmir_roles: string[] }>('GET', '/me', (me) => me.tavmir_roles.push('x', 'admin'));
    await app.wait(60_000);
    await app.sees('tab-admin');
    expect(storedSession().user.tavmir_roles).toEqual(['guardian', 'admin']);
  });

  test('children that could not be loaded are asked for again', async () => {
    let restore = () => {};
    const app = await start('/(app)', {
      as: 'family',
      prepare: ({ drop }) => void (restore = drop('GET', MY_PLAYERS)),
    });
    expect(family().players).toEqual([]);
    restore();
    await app.wait(6000);
    expect(family().players).toHaveLength(2);
  });

  test('a slow list of children does not undo the removal of one', async () => {
    const app = await start('/(app)', { as: 'family' });
    // Held only once the first list is in, so the store already has two children. The late list
    // knows nothing of the removal and must not bring the child back.
    const answer = app.hold('GET', MY_PLAYERS);
    app.edit<{ tavmir_roles: string[] }>('GET', '/me', (me) => me.tavmir_roles.push('coach'));
    await app.wait(60_000);
    const [kept, removed] = family().players;
    await act(async () => removeStoredChild(Number(removed?.id)));
    answer();
    await app.settle();
    expect(family().players).toEqual([kept]);
  });

  test('a child edited before the list has loaded does not keep the others out of it', async () => {
    let answer = () => {};
    const app = await start('/(app)', {
      as: 'family',
      prepare(backEnd) {
        // Once complete, the children would load a second time.
        backEnd.answer('GET', '/me/consent-status', { data: { complete: false } });
        answer = backEnd.hold('GET', MY_PLAYERS);
      },
    });
    // No list has arrived for the patch to change. It must not count as a loaded list, or the
    // answer's two children would not both get in.
    await act(async () => patchStoredChild(PLAYER.pau, { kit_size: '12' }));
    answer();
    await app.settle();
    expect(family().players).toHaveLength(2);
  });

  test('children that the server refuses are not asked for after each token refresh', async () => {
    const app = await start('/(app)', {
      as: 'family',
      // A 401 looks like an expired token and so invites a refresh. If each refresh asked for the
      // children again, requests would go round without end; the limit of ten leaves room for a
      // few retries.
      prepare: ({ fail }) => void fail('GET', MY_PLAYERS, 401),
    });
    await app.wait(10_000);
    expect(app.requests('GET', MY_PLAYERS).length).toBeLessThan(10);
  });

  test('the children are refreshed on returning to the app only while one awaits validation', async () => {
    let validate = () => {};
    const app = await start('/(app)', {
      as: 'singleChildFamily',
      prepare({ edit }) {
        validate = edit<Players>('GET', MY_PLAYERS, ({ data }) =>
          data.forEach((child) => (child.pending_validation = true)),
        );
      },
    });
    // Undoes the edit, so the server no longer reports the child as pending. The first return to
    // the app must fetch that; the second finds nobody waiting and must send no request.
    validate();
    await device.setAppState('active');
    await app.settle();
    expect(family().selectedPlayer?.pending_validation).toBeFalsy();

    const loads = app.requests('GET', MY_PLAYERS).length;
    await device.setAppState('active');
    await app.settle();
    expect(app.requests('GET', MY_PLAYERS)).toHaveLength(loads);
  });

  test('fresh data is loaded again when the connection comes back', async () => {
    const app = await start('/(app)', { as: 'coach' });
    await device.setOnline(false);
    await device.setOnline(true);
    await app.settle();
    // One request from the start and one from the reconnection, although the first answer is still
    // fresh.
    expect(app.requests('GET', '/me')).toHaveLength(2);
  });
});

describe('notifications', () => {
  test('a tap selects the child it is about and opens its route, if that is inside the app', async () => {
    const app = await start('/(app)', { as: 'family' });
    const sibling = family().players[1];
    // An address outside the app voids the whole tap: the sibling's id that comes with it must not
    // change the selection either.
    await device.tapNotification({ screen: 'https://example.com', playerId: sibling?.id });
    await app.isAt('/');
    expect(device.openedUrls).toEqual([]);
    expect(family().selectedPlayer).not.toEqual(sibling);

    await device.tapNotification({ screen: '/(app)/jugadors', playerId: String(sibling?.id) });
    await app.isAt('/jugadors');
    expect(family().selectedPlayer).toEqual(sibling);
  });

  test.each([
    ['a notification', '/(app)'],
    ['a link that started the app', '/(public)/pagines'],
  ])('a tap opens its screen from a public page opened by %s', async (_, firstPath) => {
    const app = await start(firstPath, { as: 'family' });
    await device.tapNotification({ screen: '/(public)/continguts' });
    await app.isAt('/continguts');
    await device.tapNotification({ screen: '/(app)/monedes' });
    await app.isAt('/monedes');
    await app.goBack();
    await app.isAt('/continguts');
    // Moving between public and signed-in screens stays within one session, so the device is
    // registered once.
    expect(app.sent('POST', '/push/token')).toHaveLength(1);
  });

  test('a sheet does not cover the page that a tap opens', async () => {
    const app = await start('/(app)', { as: 'family' });
    await app.press('header-player-select');
    await device.tapNotification({ screen: '/(public)/continguts' });
    await app.isAt('/continguts');
    expect(screen.queryByTestId('player-switcher', { includeHiddenElements: true })).toBeNull();
  });

  test('the tap that opened the app is not replayed for the next account', async () => {
    device.launchNotification = { screen: '/(app)/jugadors' };
    const app = await start('/', { as: 'family' });
    await app.isAt('/jugadors');
    await loseSession(app);
    await signIn(app, 'singleChildFamily');
    await app.sees('tab-index');
    await app.isAt('/');
    expect(app.sent('POST', '/push/token')).toHaveLength(2);
  });

  test('a validation refreshes the children, but an empty answer erases none', async () => {
    const app = await start('/(app)', { as: 'family' });
    const lift = app.answer('GET', MY_PLAYERS, { data: [] });
    await device.receiveNotification({ type: 'player_validated', screen: '/(app)/jugadors' });
    await app.settle();
    expect(family().players).toHaveLength(2);

    lift();
    app.edit<Players>('GET', MY_PLAYERS, ({ data }) => {
      // Reversing puts the other child first, so a selection kept by position would now name the
      // wrong one. The expected child is the old one with just the new first name.
      data.reverse().forEach((child) => (child.first_name += ' Maria'));
    });
    const before = family().selectedPlayer;
    await device.receiveNotification({ type: 'player_validated' });
    await app.settle();
    expect(family().selectedPlayer).toEqual({
      ...before,
      first_name: `${before?.first_name} Maria`,
    });
    // Neither notification was tapped, so even the one that carried a screen must leave the app
    // where it was.
    await app.isAt('/');
  });
});
