/*
 * Checks that count fields accept whole numbers only, judged by whether the save button can be
 * pressed. Unlike the amounts, nothing is sent: one form stays open while three texts are typed
 * into its count field in turn.
 */
import { screen } from '@testing-library/react-native';

import { startApp } from '@test/startApp';

import { ACTIVITY } from '../../demo-server/ids';

// Columns are the page, the button that opens its form, or null where the form is on the page
// itself, and the placeholder that finds the count field.
test.each([
  [`/admin/activitats/${ACTIVITY.training}`, null, '24'],
  ['/admin/arees', 'Crear', '0'],
  ['/admin/camps-jugador', 'Crear', '0'],
  ['/admin/items-avaluacio', 'Crear', '0'],
  ['/admin/tipus-activitats', 'Crear', '24'],
])('at %s a comma or a thousands point in a count blocks the save', async (path, opener, count) => {
  const app = await startApp(path, { as: 'admin' });
  if (opener) await app.press(opener);
  // A name is filled in so that a missing one can't be what disables the button.
  await app.type(screen.getByLabelText(/^(Nom|Etiqueta)$/), 'Nou');

  // The valid count comes last, which shows that the block lifts again and that the button wasn't
  // disabled for another reason.
  for (const [text, isBlocked] of [
    ['1,5', true],
    ['1.000', true],
    ['12', false],
  ] as const) {
    await app.type(screen.getByPlaceholderText(count), text);
    // The query matches the button only in the expected state, so null means it is in the opposite
    // one or not there at all.
    expect(screen.queryByRole('button', { name: 'Desar', disabled: isBlocked })).not.toBeNull();
  }
});
