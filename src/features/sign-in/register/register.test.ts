/*
 * Drives the whole app through the registration by typing and pressing, then checks what was sent,
 * which route is open and what the stores hold. Requests can be made to fail with a chosen status
 * or be held back, which is how refusals and slow answers are staged. The helpers bring a test up
 * to the code step and past it. One test calls `registrationBody` directly, as it needs no screen.
 */
import { useAuthStore } from '@/store/auth.store';
import { usePlayerStore } from '@/store/player.store';
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';
import { swipeBack } from '@test/swipe';

import { DEFAULT_SIGN_IN_CODE as code, DEMO_ACCOUNTS } from '../../../../demo-server/accounts';
import { registrationBody } from './profileRules';

const email = 'berta@example.com';

async function startWithCodeSent() {
  const app = await startApp('/(auth)/register');
  await app.type('input-email', email);
  await app.press('btn-send-code');
  return app;
}

/**
 * Leads on to the profile only if the code is accepted; a wrong one leaves the app on the code
 * step.
 */
async function enterCode(app: App, digits: string) {
  await app.type('input-code', digits);
  await app.press('btn-next-profile');
}

test("three steps create the account, with nothing of the phone's last family", async () => {
  const state = { selectedPlayer: { id: 999, first_name: 'Abans', last_name: 'Vila' } };
  // Stored before the app starts, as if another family had used this phone. The last expectation
  // of the test shows that this child is no longer selected.
  device.secureStorage.set('tavmir-player', JSON.stringify({ state, version: 0 }));
  const app = await startWithCodeSent();
  await enterCode(app, '000000');
  await app.sees('code-error');
  await enterCode(app, code);

  await app.type('input-first-name', '  ');
  await app.type('input-last-name', 'Roig');
  // The keyboard's done key with a first name of spaces. It must send nothing, which the single
  // request expected below confirms.
  await app.fire('input-phone', 'submitEditing');
  expect(await app.sees('btn-create-account')).toBeDisabled();
  await app.type('input-first-name', 'Berta');
  await app.type('input-phone', ' 600111222 ');
  await app.press('btn-create-account');

  expect(app.sent('POST', '/auth/verify-register-code')).toEqual([
    {
      email,
      code,
      first_name: 'Berta',
      last_name: 'Roig',
      phone: '600111222',
      phone_label: 'mòbil',
    },
  ]);
  expect(app.segments()).toEqual(['(app)']);
  expect(useAuthStore.getState().user).toMatchObject({ email });
  expect(usePlayerStore.getState().selectedPlayer).toBeNull();
});

test('a blank phone is left out', () => {
  const body = registrationBody(
    { email, code },
    { firstName: 'Berta', lastName: 'Roig', phone: ' ' },
  );
  // Compares the keys themselves, since `toEqual` on the whole body would overlook a `phone` that
  // is present but undefined.
  expect(Object.keys(body)).toEqual(['email', 'code', 'first_name', 'last_name']);
});

test('a refused address is explained until the next request has ended', async () => {
  const app = await startApp('/(auth)/register');
  await app.type('input-email', DEMO_ACCOUNTS.family.email);
  await app.press('btn-send-code');
  // Editing the address does not clear the refusal. It goes once another request has ended.
  await app.type('input-email', email);
  await app.sees('register-email-exists');

  app.fail('POST', '/auth/request-register-code', 429);
  await app.press('btn-send-code');
  await app.sees('register-rate-limited');
  await app.seesNo('register-email-exists');

  // A 500 matches neither the taken address nor the rate limit, so both texts are gone after it.
  app.fail('POST', '/auth/request-register-code', 500);
  await app.press('btn-send-code');
  await app.seesNo('register-rate-limited');
});

test('a resend over the limit is explained on the code step only', async () => {
  const app = await startWithCodeSent();
  app.fail('POST', '/auth/request-register-code', 429);
  // Lets the countdown run out, as the resend link is drawn only at zero.
  await app.wait(60_000);
  await app.press('Reenviar codi');
  await app.sees('code-rate-limited');

  // Going back clears the status kept from the refusal, so the first step opens without the error
  // of the resend.
  await app.press('btn-change-email');
  await app.sees('input-email');
  await app.seesNo('register-rate-limited');
});

test('the profile survives a failed creation and a back swipe', async () => {
  const app = await startWithCodeSent();
  await enterCode(app, code);
  await app.type('input-first-name', 'Berta');
  await app.type('input-last-name', 'Roig');
  app.fail('POST', '/auth/verify-register-code', 400);
  await app.press('btn-create-account');
  // On the profile step the handler for going back does nothing, so the swipe must leave the step
  // and its draft in place.
  await swipeBack('btn-create-account');

  await app.sees('register-error');
  expect(await app.sees('input-first-name')).toHaveDisplayValue('Berta');
  expect(useAuthStore.getState().user).toBeNull();
});

test('the code is checked against the address that it was sent to', async () => {
  const app = await startApp('/(auth)/register');
  // Holds the answer so that the field can be changed while the request is still under way.
  const answer = app.hold('POST', '/auth/request-register-code');
  await app.type('input-email', email);
  await app.press('btn-send-code');
  await app.type('input-email', 'other@example.com');
  answer();
  await enterCode(app, code);
  // The address is the one sent with the first request and not the one typed afterwards.
  expect(app.sent('POST', '/auth/validate-register-code')).toEqual([{ email, code }]);
});

test.each<[string, (app: App) => Promise<void>]>([
  ["the system's back button", (app) => app.goBack()],
  ['its path', (app) => app.go('/register')],
])('after the privacy policy, %s returns to the profile as it was left', async (_, goBack) => {
  const app = await startWithCodeSent();
  await enterCode(app, code);
  await app.type('input-first-name', 'Berta');
  await app.press('link-privacy-policy');
  await goBack(app);

  // Typed only after the return, so a body with both names shows that the first name outlived the
  // detour.
  await app.type('input-last-name', 'Roig');
  await app.press('btn-create-account');
  expect(app.sent('POST', '/auth/verify-register-code')).toEqual([
    { email, code, first_name: 'Berta', last_name: 'Roig' },
  ]);
});

test('a slow creation leaves the privacy policy open, and the home comes after it', async () => {
  const app = await startWithCodeSent();
  await enterCode(app, code);
  await app.type('input-first-name', 'Berta');
  await app.type('input-last-name', 'Roig');
  // The account is still being created when the policy opens, and the answer arrives while it is
  // being read.
  const answer = app.hold('POST', '/auth/verify-register-code');
  await app.press('btn-create-account');
  await app.press('link-privacy-policy');
  await app.letThrough(answer);
  await app.isAt('/pagines/politica-privacitat');
  await app.goBack();
  // Going back leads to the home and not to the registration, which is complete by now.
  expect(app.segments()).toEqual(['(app)']);
});
