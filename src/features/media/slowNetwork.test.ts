/*
 * Checks how the media screens behave when answers come late, get lost or never come. A test
 * usually holds or drops a request by method and path, goes on pressing while it is pending, then
 * lets it through and looks at the screen, the requests sent or the server's data. The order
 * matters: a hold has to be set before the press that triggers the request, and after the first
 * load if only the reload is meant. Several tests also wait a second, because rows that have just
 * moved ignore presses for a moment.
 */
import { t } from '@/i18n';
import { device } from '@test/fakes';
import { type App, startApp } from '@test/startApp';

import { FOLDER } from '../../../demo-server/ids';

const DRILLS = 'Tècnica a casa';
const CIRCUIT = 'Circuit de conducció';
const GUIDE = "Guia d'estiraments";
const ASSETS_API = `/folders/${FOLDER.memberDrills}/assets`;
const VIDEO_LINK = /watch\?v=…$/;

async function openLibrary(folder?: string) {
  const app = await startApp('/(app)/admin/biblioteca', { as: 'admin' });
  if (folder) await app.press(folder);
  return app;
}

/**
 * Waits after the release so that the answer and whatever follows from it have reached the screen
 * before the test looks.
 */
async function letThrough(app: App, release: () => void) {
  release();
  await app.wait(1000);
}

type Sheet = { open: string; field: string | RegExp; text: string; save: string };

/**
 * What the two sheets need to be opened, filled and saved. Each case adds its own text.
 */
const newFolder = { open: 'Nova carpeta', field: 'Nom de la nova carpeta', save: 'Crear' };
const upload = { open: 'media-fab', field: VIDEO_LINK, save: 'upload-submit' };

async function fill(app: App, { open, field, text }: Sheet) {
  await app.press(open);
  // Compares the RegExp by identity. That works because spreading a sheet copies the reference, so
  // each upload case still carries this very object. A new, equal pattern would not match, and the
  // video fields would not be opened.
  if (field === VIDEO_LINK) await app.press('Vídeo');
  await app.type(field, text);
}

// The last column holds only what differs in the second sheet. For the asset's texts that is the
// button to open and the text, while field and save stay those of the first.
test.each<[string, 'POST' | 'PATCH', Sheet, Partial<Sheet>]>([
  ['a new folder', 'POST', { ...newFolder, text: 'Nadal' }, { text: 'Pasqua' }],
  ['an upload', 'POST', { ...upload, text: 'https://youtu.be/a' }, { text: 'https://youtu.be/b' }],
  [
    "an asset's texts",
    'PATCH',
    { open: `Editar: ${CIRCUIT}`, field: 'input-edita-titol', text: 'Circuit', save: 'Desar' },
    { open: `Editar: ${GUIDE}`, text: 'Guia' },
  ],
])('the late answer to %s leaves the next sheet alone', async (_, method, first, changes) => {
  const app = await openLibrary(DRILLS);
  const second = { ...first, ...changes };
  // Held before the save, so the first sheet is closed and the second filled while the answer is
  // still pending.
  const release = app.hold(method, /^\/admin/);
  await fill(app, first);
  await app.press(first.save);
  await app.press('Tancar');
  await fill(app, second);
  await letThrough(app, release);
  // The second sheet was filled but not saved, so only the first request may have gone out. Its
  // late answer must neither close the open sheet nor empty the field.
  expect(app.sent(method, /^\/admin/)).toHaveLength(1);
  expect(await app.sees(second.field)).toHaveDisplayValue(second.text);
});

test.each<[string, Sheet]>([
  ['a new folder', { ...newFolder, text: 'Nadal' }],
  ['an upload', { ...upload, text: 'https://youtu.be/a' }],
])('%s without an answer is said to be there perhaps', async (_, sheet) => {
  const app = await openLibrary(DRILLS);
  // The request fails without a status, so the app cannot know whether the server carried it out,
  // and the message has to leave that open.
  app.drop('POST', /^\/admin/);
  await fill(app, sheet);
  await app.press(sheet.save);
  await app.sees(t('common.errorUnanswered'));
});

test('material uploaded after its sheet was closed is not offered again', async () => {
  const app = await openLibrary(DRILLS);
  const release = app.hold('POST', /assets$/);
  await app.press('media-fab');
  await app.press('Vídeo');
  await app.type(VIDEO_LINK, 'https://youtu.be/a');
  await app.press('upload-submit');
  await app.press('Tancar');
  await letThrough(app, release);
  // The form outlives a closed sheet, so without emptying on the late answer the old link would be
  // offered here again and could be uploaded twice.
  await app.press('media-fab');
  await app.sees('Cap fitxer seleccionat');
});

test('a video whose title was changed while it was on its way is not offered again', async () => {
  const app = await openLibrary(DRILLS);
  await app.pressAll(['media-fab', 'Vídeo']);
  await app.type(VIDEO_LINK, 'https://youtu.be/a');
  const release = app.hold('POST', /assets$/);
  await app.press('upload-submit');
  // Only the title changes while the link stays the same. The form still holds the material that
  // was sent, so the answer empties it and closes the sheet.
  await app.type('input-video-titol', 'Passades');
  await letThrough(app, release);
  await app.seesNo('upload-submit');
});

test('photos picked while others are on their way are kept to be sent next', async () => {
  const app = await openLibrary(DRILLS);
  // Two visits to the picker: the first gives one file, the second gives two.
  device.picks.push({}, [{}, {}]);
  const release = app.hold('POST', /assets$/);
  // The second pick happens while the first upload is held. It puts another files array into the
  // form, so the answer to the first upload must leave the form alone.
  await app.pressAll(['media-fab', 'upload-src-photos', 'upload-submit', 'upload-src-photos']);
  await letThrough(app, release);
  await app.sees('2 fitxers seleccionats');
  await app.press('upload-submit');
  await app.seesNo('upload-submit');
  // One request per press of submit, the second carrying the two photos that were kept.
  expect(app.sent('POST', /assets$/)).toHaveLength(2);
});

test('whoever opens a folder is told of what has just been uploaded to it', async () => {
  const app = await openLibrary(DRILLS);
  device.picks.push([{}, {}]);
  await app.pressAll(['media-fab', 'upload-src-photos', 'upload-submit']);
  // Holds the reload of the folder list, so the level is pressed on a list that may predate the
  // upload. The message must still count the two new files among its 6 elements.
  const release = app.hold('GET', '/club/folders');
  await app.press('Totes les carpetes');
  await app.press(`folder-nivell-${FOLDER.memberDrills}-public`);
  await letThrough(app, release);
  await app.sees(/^Amb «Públic», els 6 elements/);
});

test.each([
  ['an asset', DRILLS, ASSETS_API, CIRCUIT, 'input-edita-titol'],
  ['a folder', undefined, '/club/folders', 'Millors moments', 'Nom de la carpeta'],
])(
  '%s edited again before the reload starts from what was saved',
  async (_, folder, api, name, field) => {
    const app = await openLibrary(folder);
    // Set after the list has loaded, so it catches only the reload that follows the save.
    const release = app.hold('GET', api);
    await app.press(`Editar: ${name}`);
    await app.type(field, 'Nom nou');
    await app.press('Desar');
    await app.press(`Editar: ${name}`);
    // While the reload is held, the sheet must not open with the old text. It opens without
    // another press once the new list is there.
    await app.seesNo('Desar');
    await letThrough(app, release);
    expect(await app.sees(field)).toHaveDisplayValue('Nom nou');
  },
);

test.each([
  ['an asset', DRILLS, ASSETS_API, CIRCUIT, GUIDE],
  ['a folder', undefined, '/club/folders', 'Millors moments', DRILLS],
])('%s is not deleted twice when the reload fails', async (_, folder, api, name, other) => {
  const app = await openLibrary(folder);
  // The deletion succeeds but the list cannot be reloaded, so the deleted row stays on screen.
  app.drop('GET', api);
  await app.press(`Eliminar: ${name}`);
  await app.press('Eliminar');
  await app.wait(8000);
  // The old row must stay locked even after eight seconds. The other row stays enabled, which
  // shows that the lock belongs to a row and not to the whole list.
  expect(await app.sees(`Eliminar: ${name}`)).toBeDisabled();
  expect(await app.sees(`Eliminar: ${other}`)).toBeEnabled();
});

test('material that slides under the finger is not deleted in place of the one above', async () => {
  const app = await openLibrary(DRILLS);
  await app.press(`Eliminar: ${CIRCUIT}`);
  await app.press('Eliminar');
  await app.seesNo(CIRCUIT);
  // The guide has just moved up to where the deleted row was, so a quick second tap would land on
  // it. This press must open no question, while the same press a second later does.
  await app.press(`Eliminar: ${GUIDE}`);
  await app.seesNo('Eliminar aquest material?');
  await app.wait(1000);
  await app.press(`Eliminar: ${GUIDE}`);
  await app.sees('Eliminar aquest material?');
});

test('a folder just closed is not opened again, unasked, from its old row', async () => {
  const id = FOLDER.memberDrills;
  const app = await startApp('/(app)/admin/biblioteca', {
    as: 'admin',
    prepare: ({ db }) => db.folders.update(id, { access_level: 'public' }),
  });
  // Never released, so the row keeps showing the old public level after the folder has been
  // closed.
  app.hold('GET', '/club/folders');
  await app.press(`folder-nivell-${id}-club`);
  // On the outdated row this looks like a step down from public, but for a folder now at club it
  // would open it further. The press must send nothing.
  await app.press(`folder-nivell-${id}-registrats`);
  expect(app.sent('PATCH', `/admin/folders/${id}`)).toEqual([{ access_level: 'club' }]);
});

test.each([
  ['answer', 'PATCH', /^\/admin/],
  ['reload', 'GET', ASSETS_API],
] as const)(
  'material made public by mistake is taken back before the %s',
  async (_, method, path) => {
    const app = await openLibrary(DRILLS);
    const id = app.db.assets.first({ title: CIRCUIT })?.id;
    // In the first case the change itself is still unanswered when it is taken back, in the second
    // it is answered but the list is not yet reloaded.
    const answer = app.hold(method, path);
    for (const level of ['hereta', 'public', 'hereta'])
      await app.press(`asset-nivell-${id}-${level}`);
    answer();
    await app.settle();
    // The first press on "hereta" sends nothing, since the asset has no level of its own yet. The
    // other two go out in the order pressed, and null stands for inheriting.
    expect(app.sent('PATCH', /^\/admin/)).toEqual([
      { access_level: 'public' },
      { access_level: null },
    ]);
  },
);

test('a folder opened by mistake is closed again while its old row still says "Club"', async () => {
  const id = FOLDER.memberDrills;
  const app = await startApp('/(app)/admin/biblioteca', {
    as: 'admin',
    prepare: ({ db }) => db.folders.update(id, { access_level: 'club' }),
  });
  app.hold('GET', '/club/folders');
  // The answer to the change is lost and the reload is held, so nothing tells the row that it is
  // no longer at club.
  const reconnect = app.loseAnswer('PATCH', /folders/);
  await app.press(`folder-nivell-${id}-public`);
  // Opening the folder to the public has to be confirmed by typing its name first.
  await app.type('input-nivell-nom', 'Tècnica a casa');
  await app.pressAll(['Canviar l’accés', "D'acord", 'Tancar']);
  reconnect();

  await app.press(`folder-nivell-${id}-club`);
  // Looks at the stored level and not at the requests, because what counts is that the folder ends
  // up closed. A press ignored because the row already says "Club" would leave it public.
  expect(app.db.folders.first({ id })?.access_level).toBe('club');
});

test('a folder that slides under the finger is not closed in place of the one above', async () => {
  const [first, next] = [FOLDER.memberDrills, FOLDER.news];
  const app = await startApp('/(app)/admin/biblioteca', {
    as: 'admin',
    prepare({ db }) {
      for (const id of [first, next]) db.folders.update(id, { access_level: 'public' });
    },
  });
  await app.press(`folder-nivell-${first}-club`);
  await app.press(`folder-nivell-${next}-club`);
  // The press came right after the row slid into place, so it must not count. After a second the
  // same press does.
  expect(app.sent('PATCH', `/admin/folders/${next}`)).toEqual([]);
  await app.wait(1000);
  await app.press(`folder-nivell-${next}-club`);
  expect(app.sent('PATCH', `/admin/folders/${next}`)).toEqual([{ access_level: 'club' }]);
});

test('a photo asked for with an expired token is asked for again once that is renewed', async () => {
  const app = await startApp('/(app)/biblioteca', { as: 'family' });
  // Expired before the photo is opened, so the first request for it carries a token that is no
  // longer valid.
  app.server.expireAccessTokens();
  await app.press(/^feed-foto-\d+$/);
  // Finds the element inside the viewer page that has a source. The same instance is read again
  // after the refresh, so its headers must change in place.
  const [photo] = app.all(/^viewer-photo-/)[0]?.queryAll(({ props }) => props.source) ?? [];
  const expired = photo?.props.source.headers;

  await app.pullToRefresh();
  expect(app.requests('POST', '/auth/refresh')).toHaveLength(1);
  expect(photo?.props.source.headers).not.toEqual(expired);
});

test('a document that the connection lost says so, and opens at the next try', async () => {
  const app = await startApp('/(app)/biblioteca', { as: 'family' });
  // Fails the file's requests until reconnect is called, so the first try ends in the error and
  // the retry goes through.
  const reconnect = app.drop('GET', /^\/assets\/\d+\/file$/);
  await app.press('Calendari de la temporada');
  await app.sees(/^No s'ha pogut carregar/);
  reconnect();
  await app.press('Tornar-ho a provar');
  await app.sees(/^document-(pdf|picture)$/);
});

test("the next folder's name is not typed into a sheet that is about to close", async () => {
  const app = await startApp('/(app)/admin/biblioteca', { as: 'admin' });
  const field = 'Nom de la nova carpeta';
  // Never released, so the sheet stays in the state of waiting for its answer.
  app.hold('POST', '/admin/folders');
  await app.press('media-fab');
  await app.type(field, 'Nadal');
  await app.press('Crear');
  await app.type(field, 'Pasqua');
  // Text typed after the save would be lost when the sheet closes, so the field must not take it.
  expect(await app.sees(field)).not.toHaveDisplayValue('Pasqua');
});
