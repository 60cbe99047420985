/*
 * Signs in through the app's screens against a demo server, and checks the requests sent, the
 * stores and the page that opens. The first group covers the code itself, the next what follows a
 * sign-in: which child is selected, and what becomes of an activity chosen beforehand. The last
 * covers biometrics. Requests can be held, dropped or answered at will, so that slow, failed and
 * late replies can be tried.
 */
import { useAuthStore } from '@/store/auth.store';
import { useIntentStore } from '@/store/intent.store';
import { usePlayerStore } from '@/store/player.store';
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';
import { swipeBack } from '@test/swipe';

import {
  DEFAULT_SIGN_IN_CODE,
  DEMO_ACCOUNTS,
  type DemoAccount,
} from '../../../../demo-server/accounts';
import { PLAYER } from '../../../../demo-server/ids';

const { email } = DEMO_ACCOUNTS.family;

/**
 * Stops at the code step, where a test can type a right code, a wrong one or none.
 */
async function askForCode(app: App, address: string = email) {
  await app.type('input-email', address);
  await app.press('btn-send-code');
}

/**
 * Needs the address step on screen. It does not check the outcome, so a test can hold the answer
 * back.
 */
async function signIn(app: App, account: DemoAccount) {
  await askForCode(app, DEMO_ACCOUNTS[account].email);
  await app.type('input-code', DEFAULT_SIGN_IN_CODE);
  await app.press('btn-verify-code');
}

/** The sign-in screen on a phone whose last session expired with this child selected. */
function startAfterSessionWith(childId: number) {
  const state = { selectedPlayer: { id: childId, first_name: 'Abans', last_name: 'Vila' } };
  // The wrapper with state and version is the form in which the store is saved. It must be in
  // place before the app starts, so that the store finds it.
  device.secureStorage.set('tavmir-player', JSON.stringify({ state, version: 0 }));
  return startApp('/(auth)/login');
}

describe('signing in with a code', () => {
  test('a family goes from the landing to its home, and is asked which child', async () => {
    const app = await startApp('/');
    await app.press('btn-landing-login');
    expect(await app.sees('btn-send-code')).toBeDisabled();
    await askForCode(app);
    await app.sees(`Hem enviat un codi a ${email}`);

    await app.type('input-code', '123');
    expect(await app.sees('btn-verify-code')).toBeDisabled();
    // Non-digits are dropped and the rest is cut to six: "12a3-4567" gives 1234567, then 123456.
    await app.type('input-code', '12a3-4567');
    await app.press('btn-verify-code');

    expect(app.sent('POST', '/auth/request-code')).toEqual([{ email }]);
    expect(app.sent('POST', '/auth/verify-code')).toEqual([{ email, code: '123456' }]);
    expect(app.segments()).toEqual(['(app)']);
    await app.sees(`switcher-player-${PLAYER.laia}`);
  });

  // The step must survive both when the feed is opened for the first time and when it already lies
  // beneath the form.
  test.each(['/', '/continguts'])(
    'from %s, the step outlives a look at Tavmir Life',
    async (path) => {
      const app = await startApp(path);
      await app.go('/(auth)/login');
      await askForCode(app);
      await app.press('link-continguts');
      await app.goBack();
      await app.sees(`Hem enviat un codi a ${email}`);
    },
  );

  test('a wrong code is flagged until a new one is asked for, a minute later', async () => {
    const app = await startApp('/(auth)/login');
    await askForCode(app);
    await app.type('input-code', '000000');
    await app.press('btn-verify-code');
    await app.sees('Codi incorrecte o expirat');
    expect(useAuthStore.getState().user).toBeNull();

    // After 58 seconds the link is still missing; the next 2 complete the minute.
    await app.wait(58_000);
    await app.seesNo('Reenviar codi');
    await app.wait(2000);
    await app.press('Reenviar codi');

    expect(app.sent('POST', '/auth/request-code')).toEqual([{ email }, { email }]);
    await app.sees('Reenviar en 60s');
    await app.seesNo('verify-error');
  });

  test.each<[string, (app: App) => Promise<void>]>([
    ['the link', (app) => app.press('btn-change-email')],
    ['the back swipe', () => swipeBack('btn-change-email')],
    ['the system’s back', (app) => app.goBack()],
  ])('%s returns to the address, and forgets the code and its error', async (_, goBack) => {
    const app = await startApp('/(auth)/login');
    await askForCode(app);
    await app.type('input-code', '000000');
    await app.press('btn-verify-code');

    await goBack(app);
    // The address survives, but the new code step below starts empty.
    expect(await app.sees('input-email')).toHaveDisplayValue(email);
    await app.press('btn-send-code');
    expect(await app.sees('input-code')).toHaveDisplayValue('');
    await app.seesNo('verify-error');
  });

  test('a code that was given up does not replace whoever has signed in since', async () => {
    const app = await startApp('/(auth)/login');
    // The family's answer is held back until the coach has signed in.
    const answer = app.hold('POST', '/auth/verify-code');
    await signIn(app, 'family');
    await app.press('btn-change-email');
    // From here the server answers at once again, while the first request stays held.
    app.intercept('POST', '/auth/verify-code', (_, demoAnswer) => demoAnswer());
    await signIn(app, 'coach');
    answer();
    await app.settle();
    expect(useAuthStore.getState().user?.email).toBe(DEMO_ACCOUNTS.coach.email);
  });

  test('the code is checked against the address that it was sent to', async () => {
    const app = await startApp('/(auth)/login');
    // Holding the request keeps the address field on screen while it is changed.
    const answer = app.hold('POST', '/auth/request-code');
    await askForCode(app);
    await app.type('input-email', 'other@example.com');
    answer();
    await app.type('input-code', DEFAULT_SIGN_IN_CODE);
    await app.press('btn-verify-code');
    // Arriving home shows that the check went out with the address of the request, not with the
    // one typed later.
    expect(app.segments()).toEqual(['(app)']);
  });

  test('the wait for another code goes on while the phone shows the mail', async () => {
    const app = await startApp('/(auth)/login');
    await askForCode(app);
    // Timers stand still in the background.
    jest.setSystemTime(Date.now() + 60_000);
    // One tick is enough if the wait is reckoned from the clock. If it counted ticks, 59 seconds
    // would remain.
    await app.wait(1000);
    await app.sees('Reenviar codi');
  });

  test('when the code cannot be sent, the address can be tried again', async () => {
    const app = await startApp('/(auth)/login');
    app.drop('POST', '/auth/request-code');
    await askForCode(app);
    // The dropped request must end the sending state, or the button would stay blocked.
    expect(await app.sees('btn-send-code')).toBeEnabled();
  });
});

// Both forms trim the address, so the trailing space typed here is absent from the request.
test.each([
  ['/(auth)/login', '/auth/request-code'],
  ['/(auth)/register', '/auth/request-register-code'],
])('%s sends an address without the space that the keyboard added', async (path, endpoint) => {
  const app = await startApp(path);
  await app.type('input-email', 'nova.familia@example.com ');
  await app.press('btn-send-code');
  expect(app.sent('POST', endpoint)).toEqual([{ email: 'nova.familia@example.com' }]);
});

describe('after signing in', () => {
  // An id that none of the accounts below has among its children.
  const STRANGER = 999;

  // Each row gives the account, the child selected before and the one expected after. An earlier
  // child stays only if it is among the account's own; otherwise the first one takes its place, if
  // there is any.
  test.each<[string, DemoAccount, number, number | undefined]>([
    ['a family keeps its own earlier choice', 'family', PLAYER.laia, PLAYER.laia],
    ["another family's child gives way to the first", 'family', STRANGER, PLAYER.pau],
    ['an only child is selected', 'singleChildFamily', STRANGER, PLAYER.nil],
    ['a family without children has none', 'newFamily', STRANGER, undefined],
    ['a coach has none', 'coach', STRANGER, undefined],
  ])('%s', async (_, account, earlier, expected) => {
    const app = await startAfterSessionWith(earlier);
    // Makes sure that the saved child was read at the start, without which the outcome would prove
    // little.
    expect(usePlayerStore.getState().selectedPlayer?.id).toBe(earlier);
    await signIn(app, account);

    expect(usePlayerStore.getState().selectedPlayer?.id).toBe(expected);
    // Of these accounts, only this one has more than one child to choose between.
    expect(usePlayerStore.getState().switcherOpen).toBe(account === 'family');
  });

  test("another family's child is gone before the children load, lest the app be closed then", async () => {
    const app = await startAfterSessionWith(STRANGER);
    // With the children held back, what is in storage now is what a restart would find.
    app.hold('GET', '/guardians/me/players');
    await signIn(app, 'family');
    expect(device.secureStorage.get('tavmir-player')).not.toContain(String(STRANGER));
  });

  test('when the children do not load, the home opens with nobody selected', async () => {
    const app = await startAfterSessionWith(STRANGER);
    useIntentStore.getState().setPendingActivity(42);
    app.drop('GET', '/guardians/me/players');
    await signIn(app, 'family');

    expect(app.segments()).toEqual(['(app)']);
    expect(usePlayerStore.getState().selectedPlayer).toBeNull();
    // With no child to enrol, the activity stays pending.
    expect(useIntentStore.getState().pendingActivityId).toBe(42);
  });

  test('the activity chosen as a visitor opens in the wizard, with the home behind it', async () => {
    const app = await startApp('/(public)');
    useIntentStore.getState().setPendingActivity(1);
    await app.press('btn-landing-login');
    await signIn(app, 'singleChildFamily');

    // An only child needs no question, so the wizard opens at once.
    await app.isAt(`/inscripcio/${PLAYER.nil}`);
    expect(app.params()).toMatchObject({ activity_id: '1' });
    expect(useIntentStore.getState().pendingActivityId).toBeNull();

    await app.goBack();
    expect(app.segments()).toEqual(['(app)']);
  });

  test.each([PLAYER.pau, PLAYER.laia])(
    'the switcher leads child %i to that activity, and the next time to the file',
    async (childId) => {
      const app = await startApp('/(auth)/login');
      useIntentStore.getState().setPendingActivity(1);
      await signIn(app, 'family');
      // Two children leave the choice open, so the pending activity waits for this press.
      await app.press(`switcher-player-${childId}`);

      await app.isAt(`/inscripcio/${childId}`);
      expect(app.params()).toMatchObject({ activity_id: '1' });
      expect(usePlayerStore.getState().selectedPlayer?.id).toBe(childId);

      await app.goBack();
      expect(app.segments()).toEqual(['(app)']);
      expect(usePlayerStore.getState().selectedPlayer?.id).toBe(childId);
      await app.press('header-player-select');
      // The same press now opens the child's file, because the activity has been used up.
      await app.press(`switcher-player-${childId}`);
      await app.isAt(`/jugadors/${childId}`);
    },
  );

  // A coach has no child to use the activity on, so it lasts until the next family signs in, and
  // is gone for the sign-in after that. A family's own sign-in claims it, so it does not outlast
  // the sign-out even if no child was picked.
  test.each<[DemoAccount, string[]]>([
    ['coach', [`/inscripcio/${PLAYER.nil}`, '/']],
    ['family', ['/']],
  ])(
    'that activity is for one family: after %s has signed out, the next sign-ins lead to %j',
    async (first, paths) => {
      const app = await startApp('/(auth)/login');
      useIntentStore.getState().setPendingActivity(1);
      await signIn(app, first);
      await app.go('/compte');
      await app.press('btn-logout');
      for (const path of paths) {
        await app.press('btn-landing-login');
        await signIn(app, 'singleChildFamily');
        await app.isAt(path);
        await app.go('/compte');
        await app.press('btn-logout');
      }
    },
  );

  // Whichever request is slow, its answer comes while the feed covers the form. It must not pull
  // the user away; the form acts on it once it is in front again.
  test.each([
    ['the code', 'POST', '/auth/verify-code'],
    ['the children', 'GET', '/guardians/me/players'],
  ] as const)(
    'while %s is slow, a page opened meanwhile stays, and leads on from the form',
    async (_, method, path) => {
      const app = await startApp('/');
      useIntentStore.getState().setPendingActivity(1);
      await app.press('btn-landing-login');
      // Held before signing in, so that the feed opens with the answer still due.
      const answer = app.hold(method, path);
      await signIn(app, 'singleChildFamily');
      await app.press('link-continguts');
      await app.letThrough(answer);
      await app.isAt('/continguts');

      await app.goBack();
      await app.isAt(`/inscripcio/${PLAYER.nil}`);
      await app.goBack();
      expect(app.segments()).toEqual(['(app)']);
    },
  );
});

describe('signing in by biometrics', () => {
  // Sets up a device that accepts its user, from which a test can take a part away. The void drops
  // the value of the assignment, so the hook returns nothing.
  beforeEach(() => void (device.biometrics = { hardware: true, enrolled: true, accepts: true }));

  test('spends the stored refresh token only once the device has accepted the user', async () => {
    const app = await startApp('/(auth)/login', { as: 'coach' });
    // Read before the sign-in, which may put another token in its place.
    const { refreshToken } = useAuthStore.getState();
    device.biometrics.accepts = false;
    await app.press('btn-biometric');
    expect(app.sent('POST', '/auth/refresh')).toEqual([]);

    device.biometrics.accepts = true;
    await app.press('btn-biometric');
    expect(app.sent('POST', '/auth/refresh')).toEqual([{ refresh_token: refreshToken }]);
    expect(app.segments()).toEqual(['(app)']);
  });

  test('is no longer offered once the server has refused the token', async () => {
    const app = await startApp('/(auth)/login', { as: 'coach' });
    app.server.revokeRefreshTokens();
    await app.press('btn-biometric');

    // The refusal withdraws the button but leaves the user on the form, where a code still works.
    await app.seesNo('btn-biometric');
    await app.isAt('/login');
  });

  test('is not offered on a device with nobody enrolled', async () => {
    device.biometrics.enrolled = false;
    const app = await startApp('/(auth)/login', { as: 'coach' });
    // Waiting for the form first keeps the next check from passing on an empty screen.
    await app.sees('btn-send-code');
    await app.seesNo('btn-biometric');
  });
});
