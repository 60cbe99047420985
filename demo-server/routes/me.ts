import type { Api, Call } from '../core/api';
import { notFound } from '../core/errors';
import type { UserRow } from '../data/users';
import type { Db } from '../db';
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

function ownPhoneId({ db, user, id }: Call): number {
  if (!db.phones.has({ id: id(), user_id: user.id })) throw notFound();
  return id();
}

function makePrimary(db: Db, user: UserRow, phoneId: number) {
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
    if (call.body.flag('is_primary')) makePrimary(call.db, call.user, phoneId);
  });

  api.delete('/me/phones/:id', (call) => call.db.phones.remove(ownPhoneId(call)));
}
