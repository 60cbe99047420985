/*
 * Tests the file description of a badge on its own, and the rest through the clubs screen with a
 * fake image picker. Several tests hold back a server answer to fix the order in which things
 * arrive, since the badge, the list and the open sheet are updated at different moments. Clubs 1
 * and 2 start without an uploaded badge.
 */
import { device } from '@test/fakes';
import { type App, startApp } from '@test/startApp';

import { badgeFile } from './badgeFile';

const BADGE = '/admin/clubs/1/badge';
const start = () => startApp('/admin/clubs', { as: 'admin' });

/**
 * The extension is in capitals, to show that the type is found regardless of case. The pick has to
 * be queued before the button opens the picker.
 */
async function upload(app: App) {
  device.picks.push({ name: 'escut.JPG' });
  await app.press('club-badge-pick');
}

/**
 * The open sheet has to be closed before another row is pressed.
 */
async function switchTo(app: App, club: string) {
  await app.press('Tancar');
  await app.press(club);
}

// A dot in a folder name is no extension, an unknown extension falls back to PNG, and so does a
// file called "jpg" with no dot.
test.each([
  ['file:///a.b/escut.webp', 'escut.webp', 'image/webp'],
  ['file:///a/escut.heic', 'escut.heic', 'image/png'],
  ['file:///a.jpg/jpg', 'jpg', 'image/png'],
])('%s travels as %s, %s', (uri, name, type) => {
  expect(badgeFile(uri)).toEqual({ uri, name, type });
});

test('a badge is uploaded and removed, and one that the platform provides only replaced', async () => {
  const app = await start();
  await app.press('club-row-1');
  await upload(app);
  expect(device.pickersOpened).toMatchObject([{ options: { quality: 1, aspect: [1, 1] } }]);
  expect(app.sent('POST', BADGE)).toEqual([{ badge: { name: 'escut.JPG', type: 'image/jpeg' } }]);
  await app.sees('Canviar escut');

  await app.press('club-badge-remove');
  await app.sees('Pujar escut');
  expect(app.db.clubs.get(1).badgePath).toBeNull();

  // This club's badge comes with the platform, so it has no remove button.
  await switchTo(app, 'Isards del Coll');
  await app.sees('Canviar escut');
  await app.seesNo('club-badge-remove');
});

test('the preview follows an upload and a removal at once, while the list is on its way', async () => {
  const app = await start();
  const initials = () => app.texts('club-badge-preview');
  await app.press('club-row-2');
  // Without a badge the preview shows text, which disappears once there is a picture.
  const initially = initials();
  // With the list held back, the new preview can't come from it.
  const release = app.hold('GET', '/admin/clubs');
  await upload(app);
  expect(initials()).toEqual([]);

  await app.letThrough(release);
  // Held again for the removal, after the first refresh was let through.
  app.hold('GET', '/admin/clubs');
  await app.press('club-badge-remove');
  expect(initials()).toEqual(initially);
});

test('a picture that the phone cannot read says so', async () => {
  const app = await start();
  await app.press('club-row-1');
  device.picks.push(new Error('Failed to read the picture.'));
  await app.press('club-badge-pick');
  await app.sees('Hi ha hagut un error. Torna-ho a provar.');
});

test("one club's failed upload does not show in another club's sheet", async () => {
  const app = await start();
  app.fail('POST', BADGE, 422);
  await app.press('club-row-1');
  await upload(app);
  await app.sees('club-badge-error');
  // Club 2 has had no failure, so its sheet must open without the error of club 1.
  await switchTo(app, 'club-row-2');
  await app.sees('Pujar escut');
  await app.seesNo('club-badge-error');
});

test('an upload that ends late refreshes the list and leaves the open club alone', async () => {
  const app = await start();
  const release = app.hold('POST', BADGE);
  await app.press('club-row-1');
  await upload(app);
  await switchTo(app, 'club-row-2');
  // The upload for club 1 ends while the sheet of club 2 is open.
  release();
  await app.settle();
  await app.sees('Pujar escut');

  // Back in club 1, the remove button proves that the late upload reached the list.
  await switchTo(app, 'club-row-1');
  await app.sees('club-badge-remove');
});

test('a new club has no badge picker, and sends no empty colours', async () => {
  const app = await start();
  await app.press('Crear club');
  await app.seesNo('club-badge-pick');
  await app.type('Ex: CF Tavmir', 'CF Riera');
  await app.press('Desar');
  // The colours were left blank, so the body has no such field, not even an empty one.
  expect(app.sent('POST', '/admin/clubs')).toEqual([{ name: 'CF Riera' }]);
});
