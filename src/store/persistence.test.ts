import { getAuthToken, type AuthToken, type Player } from '@/api-client';
import { secureStorage } from '@/platform/secureStorage';
import { resetApp } from '@test/resetApp';

import { configureAuthPersistReporter, persistSession, useAuthStore } from './auth.store';
import { persistSelectedPlayer, selectStoredChild, usePlayerStore } from './player.store';

const user = { user_id: 1, tavmir_roles: ['guardian', 'coach'] };
const token = { user, access_token: 'access', refresh_token: 'refresh' } as AuthToken;
/**
 * Stored entries are compared as JSON text, so the keys here and in signedOut must keep the order
 * in which persistSession writes them.
 */
const signedIn = { user, accessToken: 'access', refreshToken: 'refresh', isAuthenticated: true };
const signedOut = { user: null, accessToken: null, refreshToken: null, isAuthenticated: false };
const [pol, laia] = [{ id: 7 }, { id: 8 }] as [Player, Player];

const entry = (state: object) => JSON.stringify({ state, version: 0 });
const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const session = () => useAuthStore.getState();

const report = jest.fn();
const getItem = jest.spyOn(secureStorage, 'getItem');
const setItem = jest.spyOn(secureStorage, 'setItem');
let stored: Record<string, string>;
let stop: () => void;

/** The next read takes `ms`, and gives what was stored when it began. */
function slowNextRead(ms: number) {
  // The stored value is passed to setTimeout at once, so a write made during the wait does not
  // change what this read gives.
  getItem.mockImplementationOnce(
    (key) => new Promise((resolve) => setTimeout(resolve, ms, stored[key] ?? null)),
  );
}

async function start(persist: () => () => void) {
  stop = persist();
  // Advancing by zero lets the promise chain of an immediate read finish, while a slowed read
  // stays pending.
  await wait(0);
}

beforeEach(async () => {
  jest.useFakeTimers();
  stored = {};
  report.mockReset();
  getItem.mockReset().mockImplementation(async (key) => stored[key] ?? null);
  setItem.mockReset().mockImplementation(async (key, text) => void (stored[key] = text));
  configureAuthPersistReporter(report);
  await resetApp();
});
afterEach(() => stop());

describe('the session', () => {
  // The second case has tokens but no user: setHydrated resets it, and the entry is rewritten as
  // signed out.
  test.each([
    ['a stored session is restored', signedIn, signedIn],
    ['a session without a user is discarded', { ...signedIn, user: null }, signedOut],
  ])('%s', async (_, before, after) => {
    stored['tavmir-auth'] = entry(before);
    await start(persistSession);
    expect(session()).toMatchObject({ ...after, isHydrated: true });
    expect(getAuthToken()).toBe(after.accessToken);
    expect(stored['tavmir-auth']).toBe(entry(after));
  });

  test('an unreadable entry counts as signed out after four seconds', async () => {
    stored['tavmir-auth'] = '{"state":';
    await start(persistSession);
    await wait(3999);
    expect(session().isHydrated).toBe(false);
    await wait(1);
    expect(session()).toMatchObject({ ...signedOut, isHydrated: true });
  });

  // At 4000 ms the deadline hydrates the store and writes a signed-out entry. The read began
  // earlier, so at 5000 ms it still brings the session, which is then stored again.
  test('a read that ends after the deadline still signs the user in', async () => {
    stored['tavmir-auth'] = entry(signedIn);
    slowNextRead(5000);
    await start(persistSession);
    await wait(5000);
    expect(session()).toMatchObject(signedIn);
    expect(stored['tavmir-auth']).toBe(entry(signedIn));
  });

  test('a session that is read late does not replace a newer sign-in', async () => {
    stored['tavmir-auth'] = entry({ ...signedIn, user: { user_id: 99 } });
    slowNextRead(9000);
    await start(persistSession);
    await wait(5000);
    session().setAuth(token);
    await wait(5000);
    expect(session().user).toEqual(user);
  });

  // The store is already hydrated at the second start, so the old entry is not restored. For the
  // sign-out this is the only guard, since the identity is null by then.
  test.each([
    ['renewed', () => session().setAuth(token), signedIn],
    ['signed out', () => session().clearAuth(), signedOut],
  ])('a session %s while the window was closed is not undone', async (_, change, after) => {
    stored['tavmir-auth'] = entry({ ...signedIn, refreshToken: 'spent' });
    await start(persistSession);
    stop();
    change();
    await start(persistSession);
    expect(session()).toMatchObject(after);
    expect(stored['tavmir-auth']).toBe(entry(after));
  });

  test('tokens are written until they read back', async () => {
    await start(persistSession);
    // The first try stores nothing and fails the read-back, and the second, at 300 ms, is
    // rejected. The third follows 1000 ms later, hence 1300 ms in all.
    setItem.mockResolvedValueOnce().mockRejectedValueOnce(new Error('busy'));
    session().setAuth(token);
    await wait(1299);
    expect(stored['tavmir-auth']).toBe(entry(signedOut));
    await wait(1);
    expect(stored['tavmir-auth']).toBe(entry(signedIn));
    expect(report).not.toHaveBeenCalled();
  });

  test('tokens that never read back are reported once, without their text', async () => {
    await start(persistSession);
    // Resetting also clears the calls made during start, so the three counted below are the tries
    // of this one write.
    setItem.mockReset().mockResolvedValue();
    session().setAuth(token);
    await wait(10_000);
    expect(setItem).toHaveBeenCalledTimes(3);
    expect(report.mock.calls).toEqual([
      [
        "[auth] la sessió NO s'ha pogut desar al keychain",
        { clau: 'tavmir-auth', bytes: entry(signedIn).length, error: 'Error: read-back mismatch' },
      ],
    ]);
  });

  // The retry due at 300 ms finds a newer write and gives up without a report. The slow write ends
  // at 500 ms, and the sign-out waits its turn behind it.
  test.each([
    ['retried', () => Promise.reject(new Error('busy'))],
    [
      'slow',
      async (key: string, text: string) => {
        await new Promise((resolve) => setTimeout(resolve, 500));
        stored[key] = text;
      },
    ],
  ])('a %s token write never undoes a later sign-out', async (_, firstWrite) => {
    await start(persistSession);
    setItem.mockImplementationOnce(firstWrite);
    session().setAuth(token);
    await wait(100);
    session().clearAuth();
    await wait(10_000);
    expect(stored['tavmir-auth']).toBe(entry(signedOut));
    expect(report).not.toHaveBeenCalled();
  });

  test('roles are replaced only when they differ', async () => {
    await start(persistSession);
    session().setAuth(token);
    session().syncRoles(['coach', 'guardian']);
    // The same roles in another order leave the very same user object in place, so toBe checks
    // identity here.
    expect(session().user).toBe(user);
    session().syncRoles(['admin', 'coach']);
    expect(session().user?.tavmir_roles).toEqual(['admin', 'coach']);
  });
});

// Choosing a child when none was selected counts as a default, so it yields to the stored one and
// is written only once the read ends.
test.each([
  ['the stored child wins over', laia, laia],
  ['an empty entry keeps', null, pol],
])('%s a default chosen before it is read', async (_, storedChild, expected) => {
  stored['tavmir-player'] = entry({ selectedPlayer: storedChild });
  slowNextRead(500);
  await start(persistSelectedPlayer);
  usePlayerStore.getState().setSelectedPlayer(pol);
  await wait(499);
  expect(setItem).not.toHaveBeenCalled();

  await wait(1);
  expect(usePlayerStore.getState().selectedPlayer).toEqual(expected);
  expect(stored['tavmir-player']).toBe(entry({ selectedPlayer: expected }));
});

const beginReading = () => start(persistSelectedPlayer);
const followLink = () => selectStoredChild(laia.id);
const loadChildren = () => usePlayerStore.getState().setPlayers([pol, laia]);

// Each order marks the choice by another route: an awaited id, a replaced default, or a child
// already awaited when persistence starts.
test.each([
  ['before the children load', [beginReading, followLink, loadChildren]],
  ['after the children load', [beginReading, loadChildren, followLink]],
  ['that starts the app', [followLink, beginReading, loadChildren]],
])('a child selected by a link %s outlasts a slow read', async (_, steps) => {
  stored['tavmir-player'] = entry({ selectedPlayer: pol });
  slowNextRead(500);
  for (const step of steps) await step();
  await wait(500);
  expect(usePlayerStore.getState().selectedPlayer).toEqual(laia);
});

// The children never load here: the read itself supplies laia, whose id matches the awaited 8, and
// so ends the wait.
test('the stored child is known at once when the link that starts the app is about them', async () => {
  stored['tavmir-player'] = entry({ selectedPlayer: laia });
  followLink();
  await beginReading();
  expect(usePlayerStore.getState()).toMatchObject({ selectedPlayer: laia, awaitedPlayerId: null });
});
