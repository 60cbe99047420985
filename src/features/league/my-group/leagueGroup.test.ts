/*
 * Drives the group page through the whole app against the demo server: creating, sharing, joining,
 * leaving, asking for another mode and changing child. The tests look at what is on screen and at
 * the requests sent, so they cover the hook, the rules and the views together.
 */
import { device } from '@test/fakes';
import { startApp } from '@test/startApp';
import { switchAccount } from '@test/switchAccount';
import { switchChild } from '@test/switchChild';

import { PLAYER } from '../../../../demo-server/ids';

const openAsNil = () => startApp('/league/grup', { as: 'singleChildFamily' });

test('a family creates a group, shares its code and leaves it', async () => {
  const app = await openAsNil();
  await app.seesNo('league-family-groups');
  // A name of spaces leaves the button disabled, so the press sends nothing. The exact list below,
  // with one request and a trimmed name, proves both.
  await app.type('league-group-name', '   ');
  await app.press('Crear el grup');
  await app.type('league-group-name', ' Els del pati ');
  await app.press('Crear el grup');
  expect(app.sent('POST', '/league/groups')).toEqual([
    { player_id: PLAYER.nil, name: 'Els del pati' },
  ]);
  await app.sees('En falten 2 per arribar al mínim.');
  await app.sees('· Nil Casals Homs (tu)');
  await app.seesNo('mode-change-form');

  await app.press('league-group-code');
  const [code] = app.texts('league-group-code');
  // The shared text must quote the group's name and end with the very code on screen.
  expect(device.sharedTexts).toEqual([expect.stringMatching(`«Els del pati».*: ${code}$`)]);

  // Cancelling the question must send no request. Afterwards the same label is pressed twice: once
  // to open the question, once to confirm it.
  await app.press('Sortir del grup');
  await app.press('Cancel·lar');
  expect(app.sent('POST', /leave$/)).toEqual([]);
  await app.press('Sortir del grup');
  await app.press('Sortir del grup');
  // The name was cleared when the creation was accepted, so the form comes back empty.
  expect(await app.sees('league-group-name')).toHaveDisplayValue('');
});

test('a code is cleaned as it is typed, stays when refused, and the home follows a join', async () => {
  const app = await openAsNil();
  // `zé-9 z` becomes `ZÉ-9 Z` in upper case, and the filter then drops the accented letter, the
  // hyphen and the space, leaving `Z9Z`. The refusal does not clear it, so the family can correct
  // the code.
  await app.type('league-group-join-code', 'zé-9 z');
  await app.press('Entrar');
  await app.sees('No hi ha cap grup amb aquest codi.');
  await app.press("D'acord");
  expect(await app.sees('league-group-join-code')).toHaveDisplayValue('Z9Z');

  await app.type('league-group-join-code', 'k7');
  // `K7-` cleans to the `K7` already held, so the state does not change; the field must still lose
  // the hyphen.
  await app.type('league-group-join-code', 'K7-');
  expect(await app.sees('league-group-join-code')).toHaveDisplayValue('K7');
  await app.type('league-group-join-code', 'k7m-2qx');
  await app.press('Entrar');
  await app.sees('Els de 5è B');
  await app.goBack();
  expect(app.texts('see-league-group')).toContain('4 de 9');
});

test("a mode change waits for the academy, and the family then reads the academy's note", async () => {
  const app = await openAsNil();
  await app.seesNo('mode-change-pick-carrera');
  await app.press('mode-change-pick-temporada');
  // A reason of spaces is left out of the body instead of being sent blank.
  await app.type('mode-change-reason', '  ');
  await app.press('mode-change-send');
  expect(app.sent('POST', '/league/mode-change')).toEqual([
    { player_id: PLAYER.nil, requested_mode: 'temporada' },
  ]);
  await app.sees('Ja heu demanat el canvi a Temporada. Us contestarem aviat.');

  // The id of the pending request is needed to find its controls on the admin page.
  const request = app.db.modeChanges.first({ player_id: PLAYER.nil, status: 'pending' });
  await switchAccount(app, 'admin', '/admin/league/canvis-modalitat');
  await app.type(`mode-change-${request?.id}-note`, 'No hi ha lloc.');
  await app.press(`mode-change-${request?.id}-reject`);

  await switchAccount(app, 'singleChildFamily', '/league/grup');
  // The verdict and the academy's note are joined by a space into one text.
  await app.sees('El canvi no s’ha pogut fer. No hi ha lloc.');
});

test("after a change of child the texts stay, and the child's own mode cannot be asked for", async () => {
  const app = await startApp('/league/grup', {
    as: 'family',
    // The family needs one child without a group, to see the forms, and another in an individual
    // mode, to compare against the picked mode.
    prepare({ db }) {
      db.leagueGroupMembers.removeWhere({ player_id: PLAYER.pau });
      db.leagueEnrollments.insert({ player_id: PLAYER.laia, mode: 'jugador' });
    },
  });
  await app.type('league-group-name', 'Els cosins');
  await app.type('mode-change-reason', 'Ho hem parlat');
  // The pick is allowed for the first child but equals the paid mode of the next one, so after the
  // switch the text remains while sending is disabled.
  await app.press('mode-change-pick-jugador');

  await switchChild(app, PLAYER.laia);
  await app.sees(/^T'has inscrit en Mode Jugador/);
  expect(await app.sees('mode-change-reason')).toHaveDisplayValue('Ho hem parlat');
  expect(await app.sees('mode-change-send')).toBeDisabled();

  await switchChild(app, PLAYER.pau);
  expect(await app.sees('league-group-name')).toHaveDisplayValue('Els cosins');
});

test('a child who has not paid is sent to enrol', async () => {
  const app = await startApp('/league/grup', { as: 'family' });
  await switchChild(app, PLAYER.laia);
  expect(app.texts(`league-family-${PLAYER.pau}`)).toEqual([
    '· Pau Ferrer Puig — al grup «Els de 5è B» (3 de moment)',
  ]);
  await app.press("Inscriure's a la Tavmir League");
  await app.isAt(`/inscripcio/${PLAYER.laia}`);
});

test('a failed load does not ask a paid child to enrol', async () => {
  const app = await startApp('/league/grup', {
    as: 'family',
    // The failure hits only the child's own group, so the family overview must still appear beside
    // the error.
    prepare: (backEnd) => backEnd.fail('GET', '/league/groups/mine', 404),
  });
  await app.sees("Alguna dada no s'ha pogut carregar.");
  await app.seesNo("Inscriure's a la Tavmir League");
  await app.sees('league-family-groups');
});
