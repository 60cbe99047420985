/*
 * Runs the edit form of a player inside the whole app: what a save sends and in which order, what
 * happens when a step fails or typing goes on during a save, and when the form has to wait for
 * data. The tests act through labels and test ids. They then check the requests sent, the screen
 * reached or the rows in `app.db`.
 */
import { onlineManager } from '@tanstack/react-query';
import { act } from '@testing-library/react-native';

import { startApp } from '@test/startApp';

import { CUSTOM_FIELD, GENDER, NIVELL, PLAYER } from '../../../../demo-server/ids';

const HUB = `/admin/jugadors/${PLAYER.pau}`;
const PROFILE = `/admin/players/${PLAYER.pau}`;
const OWN_FIELDS = `/players/${PLAYER.pau}/custom-fields`;

/**
 * Enters through the hub, so that a finished save has a screen to return to: being back at HUB is
 * how the tests know that the form has closed.
 */
async function openForm() {
  const app = await startApp(HUB, { as: 'admin' });
  await app.press('hub-edit-data');
  return app;
}

// The typed values are the edge cases of the body: the DNI loses its outer spaces, allergies made
// of blanks become null, and untouched texts go out as stored.
test('a save sends the whole profile, then only the own fields that changed', async () => {
  const app = await openForm();
  const { category_id, position_id, nivell_id } = app.db.players.get(PLAYER.pau);
  const gender = (id: number) => app.db.genders.get(id).label;

  await app.seesNo(gender(GENDER.mixt));
  await app.seesNo('player-mixed-authorised');
  // Pressing the chip that is already chosen clears a choice that has `onClear`, so the foot goes
  // out as null.
  await app.press('Dreta');
  // The category of girls has the same name as their gender, and comes first.
  await app.press(app.all(gender(GENDER.femeni)).at(-1) ?? 'missing');
  // The switch exists only while the girls' gender is chosen, but its value outlasts the change of
  // gender below and is sent as true.
  await app.press('player-mixed-authorised');
  await app.press(gender(GENDER.masculi));
  // The second press proves that gender cannot be cleared: its id is sent, not null.
  await app.press(gender(GENDER.masculi));
  await app.type('admin-edit-dni', ' 12345678Z ');
  await app.type('admin-edit-allergies', ' \n');
  await app.type('admin-edit-custom-club_federat', ' CE Riera ');
  await app.type('admin-edit-custom-numero_de_peu', '37');
  await app.type('admin-edit-custom-numero_de_peu', '36');
  await app.press('admin-edit-custom-tornada_a_casa');
  await app.press('Sense dada');
  await app.press('player-save-btn');

  await app.isAt(HUB);
  expect(app.sent('PATCH', PROFILE)).toEqual([
    {
      category_id,
      position_id,
      nivell_id,
      gender_id: GENDER.masculi,
      dominant_foot: null,
      league_mixed_authorised: true,
      dni: '12345678Z',
      school_cycle: '5è de primària',
      health_card_number: null,
      allergies: null,
      important_notes: null,
      kit_size: '12',
    },
  ]);
  // The field typed as 37 and then 36 is left out, being back at its stored value. The club keeps
  // its spaces, as the trimming of the profile's texts does not reach these values.
  expect(app.sent('PUT', OWN_FIELDS)).toEqual([
    {
      values: [
        { field_id: CUSTOM_FIELD.club, value: ' CE Riera ' },
        { field_id: CUSTOM_FIELD.goesHome, value: null },
      ],
    },
  ]);
});

// Only the kit size is an edit here, so the allergies come from the player as read again. A form
// copied once at opening would send the old value back.
test('an allergy that the family notes while the form is open is not erased', async () => {
  const app = await openForm();
  await app.type('admin-edit-kit-size', '14');
  app.db.players.update(PLAYER.pau, { allergies: 'Cacauets' });
  await app.comeBackLater();
  await app.press('player-save-btn');
  expect(app.sent('PATCH', PROFILE)).toMatchObject([{ allergies: 'Cacauets', kit_size: '14' }]);
});

test('a failure at either step keeps the form, and the second step waits for the first', async () => {
  const app = await openForm();
  await app.type('admin-edit-custom-club_federat', 'CE Riera');

  // Round one refuses the PATCH, so no PUT leaves. Round two lets the PATCH through and refuses
  // the PUT. The press after the loop sends both, which makes three PATCHes and two PUTs.
  for (const [method, path] of [
    ['PATCH', PROFILE],
    ['PUT', OWN_FIELDS],
  ] as const) {
    const lift = app.fail(method, path, 422, { message: `${method} refusat` });
    await app.press('player-save-btn');
    await app.sees(`${method} refusat`);
    await app.press("D'acord");
    lift();
  }
  await app.press('player-save-btn');

  await app.isAt(HUB);
  expect(app.sent('PATCH', PROFILE)).toHaveLength(3);
  expect(app.sent('PUT', OWN_FIELDS)).toHaveLength(2);
});

test('a correction made while the profile is being saved keeps the form open until it is saved too', async () => {
  const app = await openForm();
  const release = app.hold('PATCH', PROFILE);
  await app.type('admin-edit-allergies', 'Cacauets');
  await app.pressAll(['admin-edit-custom-tornada_a_casa', 'Marxa sol/a', 'player-save-btn']);
  // The PATCH already carries the earlier text, so these corrections are in the form but not in
  // the request.
  await app.type('admin-edit-allergies', 'Cacauets i ou');
  await app.pressAll(['admin-edit-custom-tornada_a_casa', 'El recull la família']);
  await app.letThrough(release);
  // Both writes went through, yet the form now differs from what was sent, so it must not close.
  await app.isAt(`${HUB}/editar`);

  await app.press('player-save-btn');
  await app.isAt(HUB);
  expect(app.db.players.get(PLAYER.pau).allergies).toBe('Cacauets i ou');
  const goesHome = { player_id: PLAYER.pau, field_id: CUSTOM_FIELD.goesHome };
  expect(app.db.customFieldValues.first(goesHome)?.value).toBe('El recull la família');
});

test('a form reopened before the saved record is back waits for it', async () => {
  const app = await openForm();
  await app.type('admin-edit-allergies', 'Fruita seca');
  // Holds the reload that follows the save, so that the reopened form has just the old record at
  // hand.
  const release = app.hold('GET', `/players/${PLAYER.pau}`);
  await app.press('player-save-btn');
  await app.press('hub-edit-data');
  await app.seesNo('player-save-btn');

  release();
  expect(await app.sees('admin-edit-allergies')).toHaveDisplayValue('Fruita seca');
});

test('a list that fails to load leaves a way back, and the form shows once it arrives', async () => {
  let lift = () => {};
  const app = await startApp(`${HUB}/editar`, {
    as: 'admin',
    prepare({ fail }) {
      lift = fail('GET', '/reference/positions', 404);
    },
  });
  await app.sees('Editar jugador');
  await app.sees('Sense dades');

  lift();
  // TanStack Query loads stale queries again on reconnecting, so going offline and back makes the
  // failed list load without a press.
  await act(async () => {
    onlineManager.setOnline(false);
    onlineManager.setOnline(true);
  });
  expect(await app.sees('admin-edit-kit-size')).toHaveDisplayValue('12');
});

test('validating needs a level, keeps unsaved edits and takes the child out of the queue', async () => {
  const app = await startApp('/admin/validacions', { as: 'admin' });
  await app.sees(`validar-${PLAYER.pendingBoy}`);
  await app.go(`/admin/jugadors/${PLAYER.pendingBoy}/editar`);
  expect(await app.sees('admin-validar-perfil')).toBeDisabled();

  await app.type('admin-edit-dni', '1234');
  await app.press(app.db.nivells.get(NIVELL.advanced).label);
  await app.press('Validar el perfil');
  await app.sees('Perfil validat');
  await app.press("D'acord");

  expect(app.sent('POST', /\/validar$/)).toEqual([{ nivell_id: NIVELL.advanced }]);
  // Validating posts the level alone; the typed DNI remains an unsaved edit, and the reload of the
  // player must not wipe it.
  expect(app.sent('PATCH', /^\/admin\/players/)).toEqual([]);
  await app.seesNo('admin-perfil-pendent');
  expect(await app.sees('admin-edit-dni')).toHaveDisplayValue('1234');

  await app.go('/admin/validacions');
  await app.sees(`validar-${PLAYER.pendingGirl}`);
  await app.seesNo(`validar-${PLAYER.pendingBoy}`);
});
