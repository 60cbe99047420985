/*
 * Signs people in by e-mail and code, registers new accounts, and renews or ends their tokens.
 * Both flows run in steps: ask for a code, then send it back, with checkCode comparing it to the
 * call's signInCode. Each step reads and checks the e-mail again, because no later step looks up
 * the earlier one. Only registration requests are counted, in registerCodeRequests, to limit how
 * often one address may ask.
 */
import type { Api, Call } from '../core/api';
import { Refusal } from '../core/errors';
import { newUser } from '../data/users';

const CODES_PER_WINDOW = 5;
const WINDOW_MS = 15 * 60_000;

function emailIn({ body }: Call): string {
  // Lower case makes differently typed capitals count as one address, both in lookups and in the
  // request limit.
  const email = body.text('email').toLowerCase();
  if (!/^[^@\s]+@[^@\s]+$/.test(email)) throw new Refusal(422, "L'email no és vàlid.");
  return email;
}

function unregisteredEmailIn(call: Call): string {
  const email = emailIn(call);
  if (call.db.users.has({ email })) throw new Refusal(409, 'Aquest email ja està registrat.');
  return email;
}

// Not a 401, which would make the app try to refresh a session it does not have.
function wrongCode(): Refusal {
  return new Refusal(400, 'Codi incorrecte o expirat');
}

function checkCode({ body, signInCode }: Call): void {
  if (body.optionalText('code') !== signInCode) throw wrongCode();
}

function signInRoutes(api: Api) {
  // No e-mail is sent, and the answer does not tell whether the account exists.
  api.open.post('/auth/request-code', (call) => ({ email: emailIn(call) }));

  api.open.post('/auth/verify-code', (call) => {
    checkCode(call);
    const user = call.db.users.first({ email: emailIn(call), is_active: true });
    // An unknown or inactive account gets the same refusal as a wrong code, so the answer does not
    // reveal which it was.
    if (!user) throw wrongCode();
    return call.tokens.issue(user);
  });

  api.open.post('/auth/refresh', ({ tokens, body }) => tokens.rotate(body.text('refresh_token')));

  api.post('/auth/logout', ({ tokens, accessToken }) => tokens.signOut(accessToken));

  api.post('/push/token', ({ db, user, body }) => {
    const device = {
      deviceId: body.text('deviceId'),
      expoToken: body.text('expoToken'),
      platform: body.text('platform'),
    };
    // Dropping the device's old row first ties the device to the last user who registered it.
    db.pushTokens.removeWhere({ deviceId: device.deviceId });
    db.pushTokens.insert({ user_id: user.id, ...device });
  });
}

function registrationRoutes(api: Api) {
  api.open.post('/auth/request-register-code', (call) => {
    const email = unregisteredEmailIn(call);
    const { clock, registerCodeRequests } = call.db;
    // Old rows must go before the count. Five requests within the last fifteen minutes refuse the
    // sixth, and a row exactly fifteen minutes old no longer counts.
    registerCodeRequests.removeWhere((row) => row.requested_at_ms <= clock.nowMs() - WINDOW_MS);
    if (registerCodeRequests.where({ email }).length >= CODES_PER_WINDOW) {
      throw new Refusal(429, 'Has demanat massa codis seguits.');
    }
    registerCodeRequests.insert({ email, requested_at_ms: clock.nowMs() });
    return { email };
  });

  api.open.post('/auth/validate-register-code', (call) => {
    checkCode(call);
    return { email: unregisteredEmailIn(call) };
  });

  api.open.post('/auth/verify-register-code', (call) => {
    const { db, body, tokens } = call;
    checkCode(call);
    // The arguments are evaluated first, so an e-mail already registered is refused before a user
    // is inserted.
    const user = db.users.insert(
      newUser(body.text('first_name'), body.text('last_name'), unregisteredEmailIn(call)),
    );
    const phone = body.optionalText('phone');
    if (phone) {
      const label = body.optionalText('phone_label');
      db.phones.insert({ user_id: user.id, phone, label, is_primary: true });
    }
    return tokens.issue(user);
  });
}

export function authRoutes(api: Api) {
  signInRoutes(api);
  registrationRoutes(api);
}
