/*
 * Lets signed-in users read and change their own account: profile, phones, notification
 * preferences and payment card. Each route works on the user of the call, and phone ids from the
 * path pass through ownPhoneId before anything is changed.
 */
import type { NotificationPreferences } from '@/api-client';

import type { Api, Call } from '../core/api';
import { notFound } from '../core/errors';
import type { UserRow } from '../data/users';
import type { Db } from '../db';
import { openHostedPage } from '../rules/hostedPages';
import { meView } from '../views/users';

const PROFILE_FIELDS = [
  'first_name',
  'last_name',
  'dni',
  'address_line',
  'postal_code',
  'city',
  'province_id',
] as const;

const DEFAULT_PREFERENCES: NotificationPreferences = {
  session_reminder_enabled: true,
  session_reminder_minutes_before: 120,
  confirmation_reminder_minutes_before: 1440,
};
/**
 * Taken from the defaults so that a preference added there can be patched too; Object.keys returns
 * plain strings, hence the cast.
 */
const PREFERENCES = Object.keys(DEFAULT_PREFERENCES) as (keyof NotificationPreferences)[];

function ownPhoneId({ db, user, id }: Call): number {
  // Another user's phone answers not found, just like an id that does not exist.
  if (!db.phones.has({ id: id(), user_id: user.id })) throw notFound();
  return id();
}

function makePrimary(db: Db, user: UserRow, phoneId: number) {
  // Goes over all of the user's phones, so marking one also clears the flag on the others.
  for (const phone of db.phones.where({ user_id: user.id })) {
    phone.is_primary = phone.id === phoneId;
  }
}

export function meRoutes(api: Api) {
  api.get('/me', ({ db, user }) => meView(db, user));

  api.patch('/me', ({ db, user, body }) =>
    meView(db, db.users.update(user.id, body.pick<UserRow>(PROFILE_FIELDS))),
  );

  api.post('/me/phones', ({ db, user, body }) => {
    const phone = db.phones.insert({
      user_id: user.id,
      phone: body.text('phone'),
      label: body.optionalText('label'),
      is_primary: false,
    });
    if (body.optionalFlag('is_primary')) makePrimary(db, user, phone.id);
    return phone;
  });

  api.patch('/me/phones/:id', (call) => {
    const phoneId = ownPhoneId(call);
    // A false flag changes nothing; the mark moves only when another phone takes it.
    if (call.body.flag('is_primary')) makePrimary(call.db, call.user, phoneId);
  });

  api.delete('/me/phones/:id', (call) => call.db.phones.remove(ownPhoneId(call)));

  // A user who stored only session_reminder_enabled still gets 120 and 1440 from the defaults.
  api.get('/me/notification-preferences', ({ user }) => ({
    data: { ...DEFAULT_PREFERENCES, ...user.preferences },
  }));

  api.patch('/me/notification-preferences', ({ user, body }) => {
    user.preferences = { ...user.preferences, ...body.pick<NotificationPreferences>(PREFERENCES) };
  });

  api.post('/me/setup-intent', (call) => {
    // Read when the page is opened, so the expiry is fixed then: season year 2030 gives 2034.
    const exp_year = call.db.clock.seasonYear() + 4;
    const { url, session_id } = openHostedPage(call, {
      title: 'Guardar una targeta',
      amount_cents: null,
      onPaid() {
        call.user.card = { brand: 'mastercard', last4: '4444', exp_month: 4, exp_year };
      },
    });
    return { data: { checkout_url: url, session_id } };
  });
}
