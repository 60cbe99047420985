/*
 * Opens the dashboard on the demo server and checks its cards and where one of them leads.
 */
import { startApp } from '@test/startApp';

test('the menu lists every area in its section, and a card opens its screen', async () => {
  const app = await startApp('/(app)/admin', { as: 'admin' });

  // The sections of ADMIN_MENU hold 4 + 3 + 8 + 3 + 6 + 3 items, so this number changes with the
  // menu.
  expect(app.all(/^admin-card-/)).toHaveLength(27);
  expect(app.texts('admin-title').slice(0, 3)).toEqual(['Operativa', 'Avui', 'Sessions del dia']);
  // This item has no description, so its card holds the label alone.
  expect(app.texts('admin-card-Enviar notificació')).toEqual(['Enviar notificació']);

  await app.press("admin-card-Grups d'inscripció");
  await app.isAt('/admin/league/grups');
});
