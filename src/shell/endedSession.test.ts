/*
 * Runs the whole app against the demo server and checks that what one session started cannot act
 * on, or show anything in, the session that follows it. A typical test holds an answer back with
 * answerLater, lets another session begin, releases the answer, and then compares the requests
 * sent and what is on screen. The order matters: the interception must be in place before the
 * press that sends the request, and the answer must come only after the change of session.
 */
import { act } from '@testing-library/react-native';

import { apiClient } from '@/api-client';
import { useAuthStore } from '@/store/auth.store';
import { usePlayerStore } from '@/store/player.store';
import { json } from '@test/backEnd';
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';
import { switchAccount } from '@test/switchAccount';

import type { DemoAccount } from '../../demo-server/accounts';

const NO_CONSENT = { reason: 'participation_consent_missing', player_id: 7, message: 'Falta' };

/**
 * Reads the store on each call, so an assertion sees the state at that moment and not the one at
 * the start of the test.
 */
const isSignedIn = () => useAuthStore.getState().isAuthenticated;

/** Keeps the first such request waiting until it is given its answer. */
function answerLater(app: App, method: 'POST' | 'PATCH', path: string | RegExp) {
  const { promise, resolve } = Promise.withResolvers<Response>();
  // The interception removes itself on its first match, so a second request to the same path, such
  // as the next account's, gets its usual answer while the first still waits.
  const lift = app.intercept(method, path, () => {
    lift();
    return promise;
  });
  return async (body: unknown, status: number) => {
    resolve(json(body, status));
    // Lets the app finish reacting to the answer, so that the assertions that follow would catch a
    // late resend or dialog.
    await app.settle();
  };
}

async function saveDni(app: App) {
  await app.press('account-edit');
  await app.type('account-dni', '12345678Z');
  await app.press('account-save');
}

// Each row pairs an answer with the account that is in when it arrives. The second row signs the
// same person in again, so comparing users would not be enough to tell the two sessions apart.
test.each<[string, DemoAccount, number, unknown]>([
  ['an expired token, with another account in', 'singleChildFamily', 401, 'Caducat'],
  ['an expired token, with the same person in again', 'family', 401, 'Caducat'],
  ['a refusal', 'singleChildFamily', 422, 'DNI incorrecte'],
  ['a missing consent', 'singleChildFamily', 409, NO_CONSENT],
])(
  'a write answered after its session is not resent or told of: %s',
  async (_, next, status, error) => {
    const app = await startApp('/compte', { as: 'family' });
    const answer = answerLater(app, 'PATCH', '/me');
    await saveDni(app);
    await switchAccount(app, next, '/compte');
    // Taken before the answer is released: any error, dialog or sheet that it caused would make
    // the later comparison differ.
    const texts = app.texts();

    await answer({ error }, status);

    expect(app.sent('PATCH', '/me')).toHaveLength(1);
    expect(app.sent('POST', '/auth/refresh')).toEqual([]);
    expect(app.texts()).toEqual(texts);
  },
);

// The outcome is a function of the app because a successful refresh needs tokens that this app's
// own demo server has issued.
test.each([
  ['is refused', () => [{ error: 'Revocat' }, 401] as const],
  ['succeeds', (app: App) => [app.server.signIn('family'), 200] as const],
])('the next account neither waits for a refresh nor is touched when it %s', async (_, outcome) => {
  const app = await startApp('/compte', { as: 'family' });
  const answerRefresh = answerLater(app, 'POST', '/auth/refresh');
  // With its access token expired, the save is refused and starts a refresh, whose answer is being
  // held.
  app.server.expireAccessTokens();
  await saveDni(app);
  await switchAccount(app, 'singleChildFamily', '/compte');

  // Expired again, so that the next account needs a refresh of its own while the previous one is
  // still unanswered.
  app.server.expireAccessTokens();
  await app.go('/compte/pagaments');
  // The held refresh and the next account's own one. A count of one would mean that the new
  // session was waiting for the old refresh.
  expect(app.sent('POST', '/auth/refresh')).toHaveLength(2);
  const { accessToken } = useAuthStore.getState();

  const [body, status] = outcome(app);
  await answerRefresh(body, status);
  expect(useAuthStore.getState().accessToken).toBe(accessToken);
  expect(app.sent('PATCH', '/me')).toHaveLength(1);
  await app.seesNo('app-dialog');
});

test('the later steps of a save are not sent in the name of the next account', async () => {
  const app = await startApp('/compte', { as: 'family' });
  const answer = answerLater(app, 'PATCH', '/me');
  const steps = apiClient.patch('/me', {}).then(() => apiClient.patch('/me', { city: 'Reus' }));
  // The handler is attached before the switch, so the rejection is already caught when it happens
  // and can be inspected later as a value.
  const outcome = steps.catch((error: unknown) => error);
  await switchAccount(app, 'singleChildFamily', '/compte');

  await answer({}, 200);

  expect(await outcome).toMatchObject({ code: 'ERR_CANCELED' });
  // Only the first step, with its empty body, has gone out; the one with the city never left.
  expect(app.sent('PATCH', '/me')).toEqual([{}]);
});

test('a write that waits for another is not sent after its session, nor keeps the next one waiting', async () => {
  const preferences = '/me/notification-preferences';
  const app = await startApp('/compte/notificacions', { as: 'family' });
  const answer = answerLater(app, 'PATCH', preferences);
  // The first choice is sent and held, so the second has to wait its turn behind it.
  await app.pressAll(['3 dies', 'No avisar']);
  await switchAccount(app, 'singleChildFamily', '/compte/notificacions');
  await app.press('2 dies');
  // Minutes before the session: 3 days are 3 × 1440 = 4320 and 2 days are 2880. The first belongs
  // to the old session, the second to the new one.
  const sent = [
    { confirmation_reminder_minutes_before: 4320 },
    { confirmation_reminder_minutes_before: 2880 },
  ];
  expect(app.sent('PATCH', preferences)).toEqual(sent);

  await answer({}, 200);
  // Answering the first write frees its queue, yet the waiting "No avisar" must not appear as a
  // third request.
  expect(app.sent('PATCH', preferences)).toEqual(sent);
});

test('a write goes through a token refresh as part of the same session', async () => {
  const app = await startApp('/compte', { as: 'family' });
  app.server.expireAccessTokens();
  await saveDni(app);
  await app.seesNo('account-save');
  await app.sees(/12345678Z/);
});

test('a stored user without an id is signed out when the refresh is refused', async () => {
  // The empty user object leaves nothing to identify the session by, although the stored state
  // says that it is authenticated.
  const state = { user: {}, accessToken: 'old', refreshToken: 'old', isAuthenticated: true };
  device.secureStorage.set('tavmir-auth', JSON.stringify({ state, version: 0 }));
  const app = await startApp('/compte');
  expect(app.sent('POST', '/auth/refresh')).toHaveLength(1);
  expect(isSignedIn()).toBe(false);
});

describe('signing out', () => {
  test('forgets the selected child even when the tokens are refused on the way', async () => {
    const app = await startApp('/compte', { as: 'family' });
    app.fail('POST', '/auth/logout', 401);
    // The refused logout leads to a refresh, which is refused too, so the session ends before the
    // logout call has settled. The selected child must still be cleared in that case.
    app.server.revokeRefreshTokens();
    await app.press('btn-logout');
    expect(isSignedIn()).toBe(false);
    expect(usePlayerStore.getState().selectedPlayer).toBeNull();
  });

  test('does not reach whoever has signed in before its answer', async () => {
    const app = await startApp('/compte', { as: 'family' });
    const answer = answerLater(app, 'POST', '/auth/logout');
    await app.press('btn-logout');
    // Someone else signs in while the logout is unanswered; its late success must not clear the
    // new session.
    await act(async () => useAuthStore.getState().setAuth(app.server.signIn('coach')));
    await answer({}, 200);
    expect(isSignedIn()).toBe(true);
  });
});
