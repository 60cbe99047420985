/*
 * Drives the gallery of a single player through the started app, as a family and as an admin. The
 * family tests check what is shown, what can be opened and that no editing controls appear. The
 * admin test creates a folder, fills it and empties it again, and follows the count on the
 * individual row at each step.
 */
import { device } from '@test/fakes';
import { startApp } from '@test/startApp';

import { FOLDER, GROUP, PLAYER, SESSION, sessionId } from '../../../../demo-server/ids';

function openAsFamily(playerId: number) {
  return startApp(`/(app)/jugadors/${playerId}/galeria`, { as: 'family' });
}

test('a session shows headings only when it has both kinds, and its documents open', async () => {
  const app = await openAsFamily(PLAYER.pau);
  await app.press(`media-session-${SESSION.lastWednesday}`);
  await app.sees('Fotos i vídeos');
  await app.sees('Informe · 11/11/2026');

  await app.press('Descarregar: Informe de la sessió');
  await app.sees('document-pdf');
  // The dot after the space asks for at least one character of token, so a bare "Bearer " fails.
  // If no asset was requested at all, the value is undefined and the match fails as well.
  expect(app.requests('GET', /^\/assets/)[0]?.headers.get('Authorization')).toMatch(/^Bearer ./);
  await app.press('viewer-back');
  await app.press('media-crumb');

  // This session has documents only, so its list appears without the heading that the first
  // session needed.
  await app.press(`media-session-${sessionId(GROUP.aleviWednesday, -4)}`);
  await app.sees('Objectius del trimestre');
  await app.seesNo('Documents');
});

test("a family can only read the child's folders, and a locked one stays shut", async () => {
  const app = await openAsFamily(PLAYER.pau);
  // Replaces the server's folder list for this child, so that a locked folder and an open one
  // stand side by side.
  app.answer('GET', `/players/${PLAYER.pau}/folders`, {
    data: [
      { id: FOLDER.pauAnalysis, name: 'Anàlisi', scope: 'player', locked: true },
      { id: FOLDER.pauPhotos, name: 'Fotos', scope: 'player' },
    ],
  });
  await app.press('media-individual');
  await app.press('Només socis');
  await app.sees('Contingut per a socis');
  await app.press("D'acord");
  // Once the message is dismissed there must be no trail, which shows that the press did not lead
  // into the locked folder.
  await app.seesNo('media-trail');
  await app.seesNo(/^(Editar|Eliminar):/);

  await app.press('Fotos');
  await app.sees('Descarregar: El primer gol');
  await app.seesNo(/^(Editar|Eliminar):/);
  await app.seesNo('media-fab');
});

test('a child without material has no individual row for the family', async () => {
  const app = await openAsFamily(PLAYER.laia);
  await app.sees('Encara no hi ha material de cap sessió');
  await app.seesNo('media-individual');
});

test("the gallery's counts follow what is uploaded into a child's folder and deleted from it", async () => {
  const app = await startApp(`/(app)/admin/jugadors/${PLAYER.laia}/galeria`, { as: 'admin' });
  await app.press('Fotos, vídeos i documents del jugador');
  await app.press('media-fab');
  await app.type('Nom de la nova carpeta', 'Campus');
  await app.press('Crear');
  expect(app.sent('POST', '/admin/folders')).toEqual([
    { scope: 'player', targetId: PLAYER.laia, name: 'Campus' },
  ]);

  // One visit to the picker that returns two files, hence the count of 2 further down.
  device.picks.push([{}, {}]);
  await app.press('Campus');
  await app.press('media-fab');
  await app.press('upload-src-photos');
  await app.press('upload-submit');
  await app.press('media-crumb');
  expect(app.texts('media-individual')).toEqual(['Material individual', '2']);

  await app.press('media-individual');
  await app.press('Campus');
  await app.press(/^Eliminar:/);
  await app.press('Eliminar');
  await app.press('media-crumb');
  // One of the two files is gone and the folder remains, so the row counts 1.
  expect(app.texts('media-individual')).toEqual(['Material individual', '1']);

  // Deleting the folder takes its last file along, and the row returns to the description it had
  // at the start instead of a count.
  await app.press('media-individual');
  await app.press('Eliminar: Campus');
  await app.press('Eliminar');
  await app.press('media-crumb');
  await app.sees('Fotos, vídeos i documents del jugador');
});
