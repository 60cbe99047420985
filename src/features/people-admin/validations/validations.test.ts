/*
 * Runs the validation queue in a started app with the demo data: validating, discarding, and what
 * each does to other screens. Most tests press controls whose test ids contain the player's id,
 * then compare the requests sent. The order of requests matters, because the fee goes out before
 * the validation and a refused fee must hold the validation back.
 */
import { type App, startApp } from '@test/startApp';

import { NIVELL, PLAYER } from '../../../../demo-server/ids';

const { pendingBoy: BOY, pendingGirl: GIRL } = PLAYER;

/**
 * The chip's test id contains the level's name, so the name is looked up from the id.
 */
const chooseLevel = (app: App, playerId: number) =>
  app.press(`nivell-${playerId}-${app.db.nivells.get(NIVELL.advanced).name}`);

/**
 * Reduces each admin POST to the last segment of its path and its body, in the order sent, so that
 * one comparison covers both content and sequence.
 */
const writes = (app: App) =>
  app.requests('POST', /^\/admin\//).map(({ path, body }) => [path.split('/').at(-1), body]);

/**
 * Presses the card's button and then the confirmation, without which nothing is deleted.
 */
async function discard(app: App, playerId: number) {
  await app.press(`descartar-${playerId}`);
  await app.press('Descartar el perfil');
}

test('one profile is validated with its fee and document, another discarded, and the home follows', async () => {
  const app = await startApp('/(app)', { as: 'admin' });
  await app.press('2 famílies esperen per poder inscriure');
  await app.type(`dni-${BOY}`, ' 12345678Z ');
  await app.press(`matricula-${BOY}-zero_matricula`);
  await app.press(`validar-${BOY}`);
  // A fee and a document are not enough: without a level the button sends nothing.
  expect(writes(app)).toEqual([]);

  await chooseLevel(app, BOY);
  await app.press(`validar-${BOY}`);
  expect(writes(app)).toEqual([
    ['matricula', { matricula_type: 'zero_matricula' }],
    ['validar', { nivell_id: NIVELL.advanced, dni: '12345678Z' }],
  ]);
  await app.sees('Perfil validat');
  await app.seesNo(`validacio-${BOY}`);
  await app.press("D'acord");

  await discard(app, GIRL);
  await app.sees('No hi ha cap perfil esperant validació.');
  await app.go('/(app)');
  await app.seesNo(/per poder inscriure/);
});

test('a stored document and a cleared fee are not sent, and health warnings show', async () => {
  const app = await startApp('/admin/validacions', {
    as: 'admin',
    // The null gender is there to bring out the dash in the text checked below.
    prepare: ({ db }) =>
      db.players.update(GIRL, { dni: '00000001R', allergies: 'Ou', gender_id: null }),
  });
  expect(await app.sees(`dni-${GIRL}`)).toHaveDisplayValue('00000001R');
  expect(app.texts(`validacio-${GIRL}`)).toEqual(
    expect.arrayContaining(['Al·lèrgies: Ou', expect.stringMatching(/^Sexe: — {3}· {3}Cicle: /)]),
  );

  // The second press on the same chip clears the fee, so no 'matricula' request may appear among
  // the writes.
  await app.press(`matricula-${GIRL}-renewal`);
  await app.press(`matricula-${GIRL}-renewal`);
  await chooseLevel(app, GIRL);
  await app.press(`validar-${GIRL}`);
  expect(writes(app)).toEqual([['validar', { nivell_id: NIVELL.advanced }]]);
});

test('a refused fee stops the validation and keeps the card’s choices', async () => {
  const app = await startApp('/admin/validacions', { as: 'admin' });
  app.fail('POST', /matricula$/, 409, { message: 'Ja té quota.' });
  await app.press(`matricula-${BOY}-renewal`);
  await chooseLevel(app, BOY);
  await app.press(`validar-${BOY}`);
  await app.sees('Ja té quota.');
  expect(app.sent('POST', /validar$/)).toEqual([]);
  // The card is still there with its button back to the normal label, ready for another try.
  expect(app.texts(`validar-${BOY}`)).toEqual(['Validar el perfil']);
});

test('the edit form opened after a validation does not save the old level and document back', async () => {
  const edit = `/(app)/admin/jugadors/${BOY}/editar`;
  const app = await startApp('/admin', { as: 'admin' });
  // This first visit loads the record with its old level and document, before the validation
  // changes them.
  await app.go(edit);
  await app.goBack();
  await app.go('/(app)/admin/validacions');
  await app.type(`dni-${BOY}`, '12345678Z');
  await chooseLevel(app, BOY);
  await app.press(`validar-${BOY}`);
  await app.press("D'acord");

  // Not even when the record cannot be loaded again.
  const lift = app.fail('GET', `/players/${BOY}`, 404);
  await app.go(edit);
  await app.sees('Sense dades');
  // Removes the forced 404, so that the next visit can load the record with its new values.
  lift();
  await app.goBack();

  await app.go(edit);
  await app.press(/^Desar/);
  expect(app.sent('PATCH', `/admin/players/${BOY}`)).toMatchObject([
    { nivell_id: NIVELL.advanced, dni: '12345678Z' },
  ]);
});

test('a discard asks first, and takes the player off the players’ list too', async () => {
  const app = await startApp('/admin/jugadors', { as: 'admin' });
  await app.type('admin-players-search', app.db.players.get(GIRL).first_name);
  // The list is loaded with this player in it first, so her absence at the end proves that the
  // discard refreshed it.
  await app.sees(`player-row-${GIRL}`);
  await app.go('/(app)/admin/validacions');
  await app.press(`descartar-${GIRL}`);
  await app.press('Cancel·lar');
  expect(app.sent('DELETE', /players/)).toEqual([]);

  await discard(app, GIRL);
  await app.goBack();
  await app.isAt('/admin/jugadors');
  await app.seesNo(`player-row-${GIRL}`);
});

test('a tap that the next profile has slid under does not validate that one', async () => {
  const app = await startApp('/admin/validacions', { as: 'admin' });
  const [first, second] = app.db.players.where({ pending_validation: true });
  if (!first || !second) throw new Error('Two profiles must be waiting.');
  await chooseLevel(app, second.id);
  // Once refreshed, the list loses its first card and the second moves up under the finger.
  app.db.players.update(first.id, { pending_validation: false });
  await app.pullToRefresh();
  await app.press(`validar-${second.id}`);
  expect(writes(app)).toEqual([]);

  // The same press counts once the list has stood still for a second.
  await app.wait(1000);
  await app.press(`validar-${second.id}`);
  expect(writes(app)).toHaveLength(1);
});

test('a card shows the fee and the level that it was validated with until it leaves the queue', async () => {
  const app = await startApp('/admin/validacions', { as: 'admin' });
  // While the fee request is held the decision is on its way, so the new fee and document entered
  // below must be ignored.
  app.hold('POST', /matricula$/);
  await app.press(`matricula-${BOY}-enrollment_new`);
  await chooseLevel(app, BOY);
  await app.press(`validar-${BOY}`);
  await app.press(`matricula-${BOY}-zero_matricula`);
  await app.type(`dni-${BOY}`, '12345678Z');
  expect(await app.sees(`matricula-${BOY}-enrollment_new`)).toBeSelected();
  // The typed document was refused, so the field still shows the empty value it started with.
  expect(await app.sees(`dni-${BOY}`)).toHaveDisplayValue('');
});
