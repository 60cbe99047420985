/*
 * Tests the folder gallery of an activity group through the whole app as an administrator. Most
 * tests begin with openFolder, which starts the app on one fixed group and presses a label, and go
 * on from that screen. Besides requests and messages they look at what reaches the device, such as
 * saved files and opened links.
 */
import { device } from '@test/fakes';
import { startApp } from '@test/startApp';

import { FOLDER, GROUP } from '../../../../demo-server/ids';

const GALLERY = '/(app)/admin/activitats/galeria';
const TEN_MB = 10 * 1024 * 1024;

/**
 * The name can be any label on the first screen: one test passes 'Eliminar: Tornejos' and so
 * begins at the delete question.
 */
async function openFolder(name: string) {
  const app = await startApp(`${GALLERY}?scheduleId=${GROUP.aleviWednesday}`, { as: 'admin' });
  await app.press(name);
  return app;
}

test('a dated report goes into a new sub-folder, and is retitled, downloaded and deleted', async () => {
  const app = await openFolder('Tornejos');
  await app.press('Nova carpeta');
  await app.type('Nom de la nova carpeta', 'Hivern');
  await app.press('Crear');
  // A folder made inside another one carries that folder's id as its parent.
  expect(app.sent('POST', '/admin/folders')).toEqual([
    { name: 'Hivern', parentId: FOLDER.groupTournaments },
  ]);

  await app.press('Hivern');
  device.picks.push({ name: 'Acta final.pdf', content: '%PDF acta' });
  await app.press('media-fab');
  await app.press('upload-src-docs');
  await app.press('Informe');
  await app.press('Material genèric (sense data)');
  // The month has one digit where the format wants two, so the upload stays disabled until the
  // date is typed in full.
  await app.type('AAAA-MM-DD', '2026-1-14');
  expect(await app.sees('upload-submit')).toBeDisabled();
  await app.type('AAAA-MM-DD', '2026-11-14');
  await app.press('upload-submit');
  // Comparing entries makes the order of the fields count as well, which toEqual ignores between
  // plain objects.
  expect(Object.entries(app.sent('POST', /assets$/)[0] ?? {})).toEqual([
    ['files[]', { name: 'Acta final.pdf', type: 'application/pdf' }],
    ['material_date', '2026-11-14'],
    ['doc_type', 'report'],
  ]);
  await app.sees('Dissabte 14/11/2026');
  // A group's gallery has no button to publish everything, even with a file in the folder.
  await app.seesNo('publicar-tot');

  await app.press('Editar: Acta final.pdf');
  await app.type('input-edita-titol', ' Acta ');
  await app.type('input-edita-text', ' ');
  await app.press('Desar');
  // The title is trimmed, and a text of one space is sent as null and not as ''.
  expect(app.sent('PATCH', /assets/)).toEqual([{ title: 'Acta', caption: null }]);

  await app.press('Descarregar: Acta');
  // The file is saved under its original name, not the new title 'Acta', with the space turned
  // into an underscore.
  expect(device.savedFiles).toEqual([
    {
      name: expect.stringMatching(/^Acta_final/),
      type: 'application/pdf',
      content: Buffer.from('%PDF acta'),
    },
  ]);

  // The first press only asks; the second one, on the dialog's button, deletes.
  await app.press('Eliminar: Acta');
  await app.press('Eliminar');
  await app.sees('Aquesta carpeta és buida');
});

test('a folder is deleted only once confirmed, and a default one not at all', async () => {
  const app = await openFolder('Eliminar: Tornejos');
  await app.sees("S'eliminarà «Tornejos» i el seu contingut.");
  expect(app.sent('DELETE', /folders/)).toEqual([]);
  await app.press('Eliminar');
  await app.seesNo('Tornejos');
  // 'Sessions' is the default folder here, so it has no delete button to find.
  await app.seesNo('Eliminar: Sessions');
});

test('a refused download saves nothing and says so', async () => {
  const app = await openFolder('Sessions');
  app.fail('GET', /file$/, 404);
  await app.press('Descarregar: Rondo de quatre');

  await app.sees('Hi ha hagut un error. Torna-ho a provar.');
  expect(device.savedFiles).toEqual([]);
  // The failed download must leave no file behind on the device either.
  expect(device.files.size).toBe(0);
});

test("the pager opens at the tapped photo, in the server's order whatever the sort", async () => {
  const app = await openFolder('Sessions');
  await app.press('Nom');
  await app.press('Partidet final');

  // Sorting by 'Nom' affects the list but not the pager, which keeps the server's order. 'Partidet
  // final' stands second there, hence the index 1.
  const { data, initialScrollIndex } = (await app.sees('viewer-pager')).props;
  expect(data).toMatchObject(
    ['Rondo de quatre', 'Partidet final', null, 'Roda de xuts'].map((title) => ({ title })),
  );
  expect(initialScrollIndex).toBe(1);
  await app.press('viewer-close');
  await app.seesNo('viewer-pager');
});

// The scheme is accepted in capitals too, while a link with another scheme gets no button at all,
// so the count is 1 or 0.
test.each([
  ['HTTPS://youtu.be/abc', ['HTTPS://youtu.be/abc']],
  ['intent://youtu.be/abc', []],
])('the video link %s opens %j outside the app', async (video_url, opened) => {
  const app = await openFolder('Tornejos');
  // The links are changed after the app has started, so the videos must not have been loaded yet.
  // That is why the test begins in 'Tornejos' and reaches 'Sessions' by way of the top.
  for (const asset of app.db.assets.where({ type: 'video' })) asset.video_url = video_url;
  await app.press('Totes les carpetes');
  await app.press('Sessions');
  await app.press('Sortida de pilota');
  await app.sees('video-player');

  expect(app.all('Obrir a YouTube')).toHaveLength(opened.length);
  for (const button of app.all('Obrir a YouTube')) await app.press(button);
  expect(device.openedUrls).toEqual(opened);
});

test('a selection survives a pick that is too big, a closed sheet and a refusal', async () => {
  const app = await openFolder('Tornejos');
  // These are two picks: one file of exactly 10 MB, then a pair of 1 byte and 15 MB. The final
  // count of 1 means that the first is kept and the second is refused whole, its small file
  // included.
  device.picks.push({ size: TEN_MB }, [{ size: 1 }, { size: TEN_MB * 1.5 }]);
  await app.press('media-fab');
  await app.press('upload-src-photos');
  await app.press('upload-src-docs');
  await app.sees(/un fitxer de 15 MB/);
  await app.press("D'acord");
  await app.press('Cancel·lar');

  // The upload is refused after the sheet has been closed and opened again, so the selection has
  // to outlive both.
  app.fail('POST', /assets$/, 413);
  await app.press('media-fab');
  await app.press('upload-submit');
  await app.sees(/^El servidor no l'ha acceptat/);
  await app.sees('1 fitxer seleccionat');
});

test('without a group nothing is requested or can be created', async () => {
  // This id names no group, so the empty message appears without any folder being asked for.
  const app = await startApp(`${GALLERY}?scheduleId=abc`, { as: 'admin' });
  await app.sees('Encara no hi ha carpetes');
  await app.seesNo('media-fab');
  expect(app.requests('GET', /folders/)).toEqual([]);
});
