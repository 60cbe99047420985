/*
 * Drives the account screen inside the running app, as families and as an administrator. Requests
 * are checked by what was sent, and the screen by its texts and test ids. Failures are switched on
 * with fail, whose returned function lifts them again, and waits let retries and reloads happen.
 * The cases cover editing the profile, the phones, missing data, what each role sees and signing
 * out.
 */
import { device } from '@test/fakes';
import { startApp } from '@test/startApp';

import { USER } from '../../../../demo-server/ids';

const ACCOUNT = '/(app)/compte';

test('editing sends every field trimmed, and an emptied one as null', async () => {
  const app = await startApp(ACCOUNT, { as: 'family' });
  await app.press('Editar');
  // This city belongs to a cancelled edit and must not turn up in the request checked below.
  await app.type('account-city', 'Descartat');
  await app.press('Cancel·lar');

  await app.press('Editar');
  // Blanks alone do not count as a first name, so saving has to be blocked.
  await app.type('account-first-name', '  ');
  expect(await app.sees('account-save')).toBeDisabled();
  await app.type('account-first-name', ' Marta Isabel ');
  await app.type('account-dni', ' ');
  await app.press('account-province');
  await app.press('Tarragona');

  // The general error must show although the server gives a text of its own. The second save then
  // sends the same entries, so a failure may not lose what was typed.
  const recover = app.fail('PATCH', '/me', 422, 'Document no vàlid');
  await app.press('Desar');
  await app.sees('Hi ha hagut un error. Torna-ho a provar.');
  recover();
  await app.press('Desar');

  // The last request counts, because the failed attempt was sent too. Fields that nobody touched
  // are part of it as well.
  expect(app.sent('PATCH', '/me').at(-1)).toEqual({
    first_name: 'Marta Isabel',
    last_name: 'Puig Serra',
    dni: null,
    address_line: 'Carrer de les Oliveres, 14',
    postal_code: '08999',
    city: 'Vilanova del Turó',
    province_id: 4,
  });
  // The new name and address reach the tab and the billing card, which shows that the account was
  // refreshed after the save. The card's first text is skipped.
  expect(app.texts('tab-compte')).toContain('Marta Isabel');
  expect(app.texts('account-billing').slice(1)).toEqual([
    'Carrer de les Oliveres, 14',
    '08999, Vilanova del Turó, Tarragona',
  ]);
});

test('the provinces load when the form first opens, and never again', async () => {
  const app = await startApp(ACCOUNT, { as: 'family' });
  // Visiting the screen alone must not load the provinces. After the first opening, even ten
  // minutes later, they come from the cache.
  expect(app.requests('GET', '/reference/provinces')).toEqual([]);
  await app.press('Editar');
  await app.press('Cancel·lar');
  await app.wait(10 * 60_000);
  await app.press('Editar');
  expect(app.requests('GET', '/reference/provinces')).toHaveLength(1);
});

test('the first phone is the primary one until another is made so', async () => {
  const app = await startApp(ACCOUNT, {
    as: 'family',
    // With no phone left, the first one added has to be sent as primary and the second one not.
    prepare: ({ db }) => db.phones.removeWhere({ user_id: USER.family }),
  });
  await app.type('Telèfon', '600 111 222');
  await app.press('add-phone');
  // The leading blank is deliberate: the number is expected in the request exactly as typed, and a
  // label appears there only when one was given.
  await app.type('Telèfon', ' 977 333 444');
  await app.type('Etiqueta', 'casa');
  await app.press('add-phone');
  expect(app.sent('POST', '/me/phones')).toEqual([
    { phone: '600 111 222', is_primary: true },
    { phone: ' 977 333 444', label: 'casa', is_primary: false },
  ]);
  // An accepted phone empties the fields, and an empty number cannot be added.
  expect(await app.sees('add-phone')).toBeDisabled();

  // The second phone becomes primary, then the first is deleted. The row that remains shows the
  // badge and no longer offers to become primary.
  await app.press('Fer principal');
  await app.press('Eliminar');
  await app.seesNo('600 111 222');
  expect(app.texts(/^phone-\d+$/)).toEqual(['977 333 444', 'casa', 'principal', 'Eliminar']);
});

test('without its record nothing can be edited, and signing out still works', async () => {
  const app = await startApp(ACCOUNT, {
    as: 'family',
    // The screen must appear although the account never arrives. A typed number does not help,
    // since adding needs the list of phones.
    prepare: ({ fail }) => fail('GET', '/me', 404),
  });
  await app.type('Telèfon', '600 111 222');
  expect(await app.sees('add-phone')).toBeDisabled();
  expect(await app.sees('account-edit')).toBeDisabled();

  await app.press('btn-logout');
  await app.sees('landing-title');
  expect(app.requests('POST', '/auth/logout')).toHaveLength(1);
});

test('a family sees its children, its payments and an empty wallet explained', async () => {
  const app = await startApp(ACCOUNT, {
    as: 'singleChildFamily',
    // The postal code set here is not enough to bring up the billing card, as the last check
    // shows.
    prepare: ({ db }) =>
      db.users.update(USER.singleChildFamily, { roles: [], postal_code: '43001' }),
  });
  await app.sees('Família');
  await app.sees('Nil Casals Homs');
  await app.sees('Els meus pagaments');
  await app.sees(/Aquestes monedes són teves/);
  // The dash stands for a missing update channel.
  await app.sees(/^Tavmir Sports · v.+ · — · embed$/);
  await app.seesNo('account-billing');
});

test('an administrator sees neither children nor payments, also as a guardian', async () => {
  const app = await startApp(ACCOUNT, {
    as: 'family',
    prepare({ db, answer }) {
      // Being a guardian as well does not bring the children back: the administrator's role
      // decides.
      db.users.update(USER.family, { roles: ['guardian', 'admin'] });
      answer('GET', '/me/wallet', { data: { has_wallet: false } });
      // Channel and launch kind feed the build line, which must then end in 'production · live'.
      device.updates = { channel: 'production', isEmbeddedLaunch: false };
    },
  });
  await app.sees('Administrador');
  await app.sees(/ · production · live$/);
  for (const hidden of [
    'Jugadors a càrrec',
    'Els meus pagaments',
    'Mètode de pagament',
    'my-coin-wallet',
  ]) {
    await app.seesNo(hidden);
  }
});

test('a form whose record cannot be loaded says so for as long as that lasts', async () => {
  const app = await startApp(ACCOUNT, { as: 'family' });
  const lift = app.fail('GET', '/me', 503);
  await app.comeBackLater(6 * 60_000);
  await app.press('Editar');
  await app.wait(8000);
  // Looks once a second for twenty seconds, so that a notice which vanishes during a retry would
  // be caught.
  for (let second = 0; second < 20; second += 1) {
    expect(app.texts()).toContain("Alguna dada no s'ha pogut carregar.");
    await app.wait(1000);
  }
  lift();
  // Once the account loads again, the fields must appear without another press.
  await app.wait(15_000);
  await app.sees('account-first-name');
});
