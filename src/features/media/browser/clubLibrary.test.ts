/*
 * Drives the club's library through the whole app as an administrator, by pressing labels and test
 * ids. Each test starts its own app with openLibrary, then compares the requests sent or the
 * screen that follows with what is expected. Between them they follow material from upload to
 * publication, a folder whose access is widened and narrowed, row controls used while answers are
 * held back, and a refused rename.
 */
import { device } from '@test/fakes';
import { type App, startApp } from '@test/startApp';

import { FOLDER } from '../../../../demo-server/ids';

const openLibrary = () => startApp('/(app)/admin/biblioteca', { as: 'admin' });
/**
 * Test ids of rows contain the asset's id, so it is looked up by title; an unknown title gives
 * undefined.
 */
const assetId = (app: App, title: string) => app.db.assets.first({ title })?.id;

test('what is uploaded into a new folder stays a draft until all of it is published', async () => {
  const app = await openLibrary();
  await app.press('media-fab');
  await app.type('Nom de la nova carpeta', ' Nadal ');
  await app.press('Crear');
  expect(app.sent('POST', '/admin/folders')).toEqual([{ scope: 'club', name: 'Nadal' }]);

  await app.press('Nadal');
  await app.sees('Aquesta carpeta és buida');
  // The button sits in the header of the asset list, which an empty folder does not render.
  await app.seesNo('publicar-tot');

  // The second file has no name, and is expected below as 'photo-1.jpg' of type image/jpeg.
  device.picks.push([{ name: 'equip.png', type: 'image/png' }, { name: null }]);
  await app.press('media-fab');
  await app.press('upload-src-photos');
  await app.sees('2 fitxers seleccionats');
  await app.press('upload-submit');

  // The sheet has to open empty again after a successful upload.
  await app.press('media-fab');
  await app.sees('Cap fitxer seleccionat');
  await app.press('Vídeo');
  await app.type(/watch\?v=…$/, ' https://youtu.be/abc ');
  await app.type('input-video-titol', ' Nadala ');
  await app.type('input-video-text', '  ');
  await app.press('upload-submit');

  // Both files travel in one request and the video in another. The video's text, two spaces, is
  // left out of the body, while its unset date is sent as null.
  expect(app.sent('POST', /assets$/)).toEqual([
    {
      'files[]': [
        { name: 'equip.png', type: 'image/png' },
        { name: 'photo-1.jpg', type: 'image/jpeg' },
      ],
    },
    { video_url: 'https://youtu.be/abc', title: 'Nadala', material_date: null },
  ]);
  // Two photos and one video make three drafts.
  expect(app.all('Esborrany')).toHaveLength(3);

  await app.press('publicar-tot');
  await app.sees(/^S’han publicat 3 elements/);
  await app.press("D'acord");
  await app.seesNo('Esborrany');
  // The button stays once everything is published, and a second press gets the message for a count
  // of 0.
  await app.press('publicar-tot');
  await app.sees('No hi havia res per publicar');
});

test('opening a folder takes its typed name; closing it again asks nothing', async () => {
  const app = await openLibrary();
  const id = FOLDER.memberDrills;
  const sent = () => app.sent('PATCH', `/admin/folders/${id}`);

  // This press leaves no request behind: the list checked further down holds only the two later
  // changes.
  await app.press(`folder-nivell-${id}-club`);
  await app.press(`folder-nivell-${id}-public`);
  await app.sees(/^Amb «Públic», els 4 elements/);
  // Part of the name is not enough, so the press that follows sends nothing.
  await app.type('input-nivell-nom', 'Tècnica');
  await app.press('Canviar l’accés');
  expect(sent()).toEqual([]);

  // Accents, capitals and doubled spaces are forgiven: this passes for 'Tècnica a casa'.
  await app.type('input-nivell-nom', 'tecnica a  CASA');
  await app.press('Canviar l’accés');
  await app.seesNo('nivell-resum');
  expect(app.texts(`folder-nivell-badge-${id}`)).toEqual(['Públic']);
  // The anchored pattern matches the cards alone and not ids such as folder-nivell-badge, so the
  // first match is the first folder shown.
  expect(app.all(/^folder-\d+$/)[0]).toHaveProp('testID', `folder-${id}`);

  // Its new level has just moved it.
  await app.wait(1000);
  // Going back to 'club' asks for no name.
  await app.press(`folder-nivell-${id}-club`);
  await app.seesNo(`folder-nivell-badge-${id}`);
  expect(sent()).toEqual([{ access_level: 'public' }, { access_level: 'club' }]);

  await app.press(`folder-nivell-${FOLDER.news}-public`);
  await app.type('input-nivell-nom', "Vida de l'acadèmia");
  await app.press('Canviar l’accés');
  await app.seesNo('nivell-resum');
});

test('a folder opened to the public shows its published material in the public feed', async () => {
  const app = await openLibrary();
  await app.press(`folder-nivell-${FOLDER.memberDrills}-public`);
  await app.type('input-nivell-nom', 'Tècnica a casa');
  await app.press('Canviar l’accés');

  // Opening a folder does not publish what is still a draft in it, so only one of these two titles
  // appears.
  await app.go('/(public)/continguts');
  await app.sees(/^Deu minuts de toc/);
  await app.seesNo('Circuit de conducció');
});

test("an asset's controls do not wait, and refresh their folder after the trail has moved", async () => {
  const app = await openLibrary();
  const draft = assetId(app, 'Circuit de conducció');
  const guide = assetId(app, "Guia d'estiraments");
  await app.press('Tècnica a casa');
  await app.seesNo(`folder-nivell-selector-${FOLDER.goalkeeping}`);

  // Answers are held back so that the four presses below are made before the first one arrives.
  const release = app.hold('PATCH', /publicacio$/);
  await app.press(`asset-publica-${draft}`);
  await app.press(`asset-nivell-${draft}-hereta`);
  await app.press(`asset-nivell-${draft}-public`);
  await app.press(`asset-nivell-${guide}-hereta`);
  // Four presses give three requests. For the draft, 'hereta' is the level already shown, and its
  // pending publication does not count as a level change, so that press is dropped. For the guide
  // it sends null.
  expect(app.sent('PATCH', /publicacio$/)).toEqual([
    { published: true },
    { access_level: 'public' },
    { access_level: null },
  ]);

  // The answers arrive while another folder is open, so the refresh must reach the one that was
  // left.
  await app.press('Porters');
  release();
  await app.settle();
  await app.press('Tècnica a casa');
  await app.seesNo(`asset-esborrany-${draft}`);
  expect(await app.sees(`asset-nivell-${draft}-public`)).toBeChecked();
});

// A payload that is plain text is shown as it stands. An object gives the generic error, even when
// it has a message.
test.each([
  ['Nom repetit', 'Nom repetit'],
  [{ message: 'Nom repetit' }, 'Hi ha hagut un error. Torna-ho a provar.'],
])('a rename refused with %j keeps the old name and says %s', async (error, message) => {
  const app = await openLibrary();
  app.fail('PATCH', /folders/, 409, error);
  await app.press('Editar: Millors moments');
  await app.type('Nom de la carpeta', ' Gols ');
  await app.press('Desar');

  expect(app.sent('PATCH', /folders/)).toEqual([{ name: 'Gols' }]);
  await app.sees(message);
  await app.sees('Millors moments');
});
