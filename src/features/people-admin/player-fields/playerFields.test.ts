/*
 * Drives the player fields screen through the started app as an administrator, then checks what is
 * shown and which requests were sent. Tests that need other data change the demo database in
 * prepare, before the screen opens.
 */
import { startApp } from '@test/startApp';

import { CUSTOM_FIELD, PLAYER } from '../../../../demo-server/ids';

const FIELDS = '/admin/player-custom-fields';
const LABELS = '/admin/player-field-labels';
/**
 * The sheet's text inputs have no test id, so they are found by their placeholder.
 */
const NAME = 'Nom del camp (ex: Alçada)';
const OPTIONS = 'Una opció per línia (ex: S, M, L…)';

const start = (prepare?: NonNullable<Parameters<typeof startApp>[1]>['prepare']) =>
  startApp('/admin/camps-jugador', { as: 'admin', prepare });

test('a list field needs an option, and sends its lines trimmed', async () => {
  const app = await start();
  await app.press('Crear');
  await app.type(NAME, 'Talla');
  await app.press('camp-tipus-select');
  await app.type(OPTIONS, ' \n\n');
  await app.press('Desar');
  expect(app.sent('POST', FIELDS)).toEqual([]);

  // The earlier attempt held only blank lines, so the save was refused and no POST went out. Now
  // the same sheet sends two options.
  await app.type(OPTIONS, ' S \n\nM');
  await app.press('Desar');
  expect(app.sent('POST', FIELDS)).toEqual([
    {
      label: 'Talla',
      field_type: 'select',
      options: ['S', 'M'],
      help_text: '',
      sort_order: 0,
      is_active: true,
    },
  ]);
  await app.sees("Llista d'opcions · 0 jugadors amb dada");
});

test('a field with values keeps its type and cannot be deleted, and a refusal shows in its sheet', async () => {
  const app = await start();
  await app.sees(`camp-row-${CUSTOM_FIELD.inactive}-delete`);
  await app.seesNo(`camp-row-${CUSTOM_FIELD.shoeSize}-delete`);

  await app.press(`camp-row-${CUSTOM_FIELD.shoeSize}`);
  await app.sees('camp-tipus-bloquejat');
  await app.seesNo('camp-tipus-text');
  // The sort order input has 0 as its placeholder. An x has no stray separator, so the form lets
  // it through, the body carries null, and the server's refusal appears in the sheet.
  await app.type('0', 'x');
  await app.press('Desar');
  expect(app.sent('PATCH', `${FIELDS}/${CUSTOM_FIELD.shoeSize}`)).toEqual([
    {
      label: 'Número de peu',
      field_type: 'number',
      help_text: '',
      sort_order: null,
      is_active: true,
    },
  ]);
  expect(app.texts('camp-save-error')).toContain('El camp «sort_order» falta o no és vàlid.');
});

// Follows a race. The field starts without a value for this player, so its type can be chosen; the
// value arrives only after number has been picked, and the save is answered with 409. From then on
// the type in use replaces the chosen one, both on screen and in the second request.
test('a type chosen just before a player fills the field in gives way to the one in use', async () => {
  const slot = { field_id: CUSTOM_FIELD.club, player_id: PLAYER.pau };
  const app = await start(({ db }) => db.customFieldValues.removeWhere(slot));
  await app.press(`camp-row-${CUSTOM_FIELD.club}`);
  await app.press('camp-tipus-number');
  app.db.customFieldValues.insert({ ...slot, value: 'CE Riera' });
  app.fail('PATCH', /custom-fields/, 409);
  await app.press('Desar');
  expect(await app.sees('camp-tipus-bloquejat')).toHaveTextContent('Text');
  await app.press('Desar');
  // Index 1 is the second PATCH, sent after the refusal.
  expect(app.sent('PATCH', /custom-fields/)[1]).toMatchObject({ field_type: 'text' });
});

test('at the cap nothing can be created until a field is deactivated', async () => {
  // Activating the inactive field and adding a copy of another brings the active ones to the cap
  // of 6. Deactivating one later makes it 5, and the create button returns.
  const app = await start(({ db }) => {
    db.customFields.update(CUSTOM_FIELD.inactive, { is_active: true });
    db.customFields.insert({ ...db.customFields.get(CUSTOM_FIELD.club), id: undefined });
  });
  await app.sees('6 actius de 6 possibles');
  await app.sees('camps-sostre-ple');
  await app.seesNo('Crear');

  await app.press(`camp-row-${CUSTOM_FIELD.club}`);
  await app.press('camp-actiu');
  await app.press('Desar');
  await app.sees('Crear');
  await app.seesNo('camps-sostre-ple');
});

test('only the labels that differ are sent, in the order served', async () => {
  const app = await start(({ db }) => {
    db.playerFieldLabels.insert({ field_key: 'height', label: null, is_visible: true });
  });
  await app.press('Camps del sistema');
  // Typing a label and clearing it leaves the row equal to what was loaded, so there is nothing to
  // save.
  await app.type('etiqueta-label-position', 'Demarcació');
  await app.type('etiqueta-label-position', '');
  expect(await app.sees('etiquetes-desar')).toBeDisabled();

  // The height row is edited before the category row but sent after it, because the requests
  // follow the list and not the typing. Each body holds both label and visibility, even if only
  // one was changed.
  await app.type('etiqueta-label-height', 'Alçada');
  await app.toggle('etiqueta-visible-category', false);
  await app.press('etiquetes-desar');
  expect(app.requests('PATCH', /labels/).map(({ path, body }) => [path, body])).toEqual([
    [`${LABELS}/category`, { label: '', is_visible: false }],
    [`${LABELS}/height`, { label: 'Alçada', is_visible: true }],
  ]);
  // This key has no factory name, so the heading shows the key itself.
  await app.sees('height');
  expect(await app.sees('etiquetes-desar')).toBeDisabled();
});

test('a failed label stops the save and says so, and a retry sends only what is left', async () => {
  const app = await start();
  const sentKeys = () => app.requests('PATCH', /labels/).map(({ path }) => path.split('/').at(-1));
  await app.press('Camps del sistema');
  for (const key of ['category', 'position', 'nationality'])
    await app.type(`etiqueta-label-${key}`, 'Un altre nom');

  // Of the three edited labels, category is stored, position is refused, and nationality is never
  // tried.
  const recover = app.fail('PATCH', `${LABELS}/position`, 422, { message: 'Nom massa llarg.' });
  await app.press('etiquetes-desar');
  await app.sees('Nom massa llarg.');
  expect(sentKeys()).toEqual(['category', 'position']);

  recover();
  await app.press('etiquetes-desar');
  // Skips the two requests of the first attempt; category is not sent again because its edit was
  // cleared once stored.
  expect(sentKeys().slice(2)).toEqual(['position', 'nationality']);
});

test('the tabs stay while a list that failed to load is tried again', async () => {
  // The pattern matches the addresses of both lists, so neither tab has data.
  const app = await start(({ fail }) => fail('GET', /^\/admin\/player-(custom|field)/, 500));
  await app.wait(14_000);
  await app.press('Camps del sistema');
  expect(app.texts()).toEqual(expect.arrayContaining(['Camps propis', 'Sense dades']));
});
