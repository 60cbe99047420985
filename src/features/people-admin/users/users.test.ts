/*
 * Drives the admin's user list and user page through a started app, checking both the texts on
 * screen and the requests sent. Each test starts its own app signed in as an administrator, and
 * picks its records by the demo server's ids.
 */
import { startApp } from '@test/startApp';

import { PLAYER, USER } from '../../../../demo-server/ids';

test('an account is found, deactivated, and shows so in the list', async () => {
  const app = await startApp('/admin/usuaris', { as: 'admin' });
  await app.type('admin-users-search', 'marta puig');
  await app.sees('1 usuari');
  await app.press(`user-row-${USER.family}`);
  expect(app.texts(`user-player-${PLAYER.pau}`)).toContain(
    `Mare · ${app.db.players.get(PLAYER.pau).birth_date}`,
  );

  await app.press('user-toggle-btn');
  await app.sees('Segur que vols desactivar Marta Puig Serra? No podrà iniciar sessió.');
  await app.press('Desactivar');
  expect(app.sent('PATCH', `/admin/users/${USER.family}`)).toEqual([{ is_active: false }]);
  await app.sees('Activar usuari');

  await app.goBack();
  expect(app.texts(`user-row-${USER.family}`)).toContain('INACTIU');
});

test('an administrator cannot be deactivated, whatever other roles they hold', async () => {
  const app = await startApp(`/admin/usuaris/${USER.twoRoles}`, {
    as: 'admin',
    // With admin as the second role, the account shows that one admin role among others is enough
    // to hide the toggle.
    prepare: ({ db }) => db.users.update(USER.twoRoles, { roles: ['guardian', 'admin'] }),
  });
  expect(app.texts(`user-roles-${USER.twoRoles}`)).toEqual(['Família', 'Administrador']);
  await app.seesNo('user-toggle-btn');
  await app.seesNo('Jugadors associats');
});

test('a failure without a message shows its own description', async () => {
  const app = await startApp(`/admin/usuaris/${USER.inactive}`, { as: 'admin' });
  // The 500 carries no message of its own, so the alert has to fall back on the error's
  // description.
  app.fail('PATCH', /users/, 500);
  await app.press('user-toggle-btn');
  await app.press('Activar');
  expect(await app.sees('Request failed with status code 500')).toBeVisible();
});

test('an id that is no id asks for nothing', async () => {
  const app = await startApp('/admin/usuaris/-3', { as: 'admin' });
  await app.sees('Usuari');
  // The screen still opens with its title for -3, but no GET under /admin/users may leave.
  expect(app.requests('GET', /^\/admin\/users/)).toEqual([]);
});
