/*
 * Takes the screen of activity areas through its life cycle in the running app, checking the
 * bodies sent as well as what is shown.
 */
import { screen } from '@testing-library/react-native';

import { startApp } from '@test/startApp';

const AREAS = '/admin/activity-areas';

test('an area is created, edited and deleted', async () => {
  const app = await startApp('/admin/arees', { as: 'admin' });
  // The form opens with no name, so saving must be disabled at first.
  await app.press('Crear');
  expect(screen.getByRole('button', { name: 'Desar' })).toBeDisabled();
  await app.type("Nom de l'àrea", 'Salut');
  await app.type('Opcional', 'Hàbits');
  // Emptying the order must still send 0, as the expected body shows.
  await app.type('0', '');
  await app.press('Desar');
  expect(app.sent('POST', AREAS)).toEqual([
    { label: 'Salut', sort_order: 0, description: 'Hàbits' },
  ]);

  await app.press('Salut');
  await app.sees('Àrea: Salut');
  // The cleared description has to reach the server as an empty text.
  await app.type('Opcional', '');
  await app.press('Desar');
  expect(app.sent('PATCH', /activity-areas/)).toEqual([
    { label: 'Salut', sort_order: 0, description: '' },
  ]);

  // The new row has just moved the others.
  await app.wait(1000);
  await app.press('Eliminar Salut');
  await app.press('Eliminar');
  await app.seesNo('Salut');
});

test('a system area has no delete link, and one in use is not deleted', async () => {
  const app = await startApp('/admin/arees', { as: 'admin' });
  await app.sees('Formació');
  await app.seesNo('Eliminar Formació');
  // This area does have the link, unlike the system one; the refusal appears after the deletion is
  // confirmed.
  await app.press('Eliminar Campus i jornades');
  await app.press('Eliminar');
  await app.sees('No es pot eliminar, té elements associats');
});
