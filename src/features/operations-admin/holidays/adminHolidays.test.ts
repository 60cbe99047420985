/*
 * Drives the holidays screen through the running app, checking both the requests sent and the
 * texts shown. The tests cover creating and deleting a day, a refused save, an edit and a slow
 * deletion.
 */
import { device } from '@test/fakes';
import { type App, startApp } from '@test/startApp';

import { ACTIVITY } from '../../../../demo-server/ids';

const HOLIDAYS = '/admin/holidays';
const ONE_HOLIDAY = /^\/admin\/holidays\/\d+$/;

/**
 * Leaves the sheet open and unsaved, so that each test can add to it or press save itself. The
 * holidays screen must already be showing.
 */
async function fillNew(app: App, date: string, name: string) {
  await app.press('Crear');
  await app.press('holiday-date');
  await device.pickDate(date);
  await app.type('holiday-name', name);
}

test('the sessions list follows a holiday that is marked and then removed', async () => {
  const app = await startApp('/sessions', { as: 'admin' });
  await app.go('/admin/festius');
  await fillNew(app, '2026-11-19', ' Festa major ');
  await app.press(`holiday-exempt-${ACTIVITY.technique}`);
  // Reads of /holidays are counted before saving and again after visiting the sessions: a higher
  // count shows the holidays were fetched again, not served from the cache.
  const loads = () => app.requests('GET', '/holidays').length;
  const before = loads();
  await app.press('Desar');

  expect(app.sent('POST', HOLIDAYS)).toEqual([
    { date: '2026-11-19', name: 'Festa major', exempt_activity_ids: [ACTIVITY.technique] },
  ]);
  await app.sees(/^S'ha marcat el dia festiu i \d+ sessi/);
  await app.press("D'acord");
  await app.sees('19/11/2026 · 1 activitat es fa igualment');
  await app.go('/sessions');
  await app.sees(/Festa major/);
  expect(loads()).toBeGreaterThan(before);

  await app.go('/admin/festius');
  // The new row has moved the others, and deletes are ignored just after that.
  await app.wait(1000);
  await app.press('Eliminar Festa major');
  await app.sees(/^S'ha tret el festiu i \d+ sessi/);
  await app.press("D'acord");
  await app.go('/sessions');
  await app.seesNo(/Festa major/);
});

test('a blank name is not sent, and a day already marked leaves the sheet open', async () => {
  const app = await startApp('/admin/festius', { as: 'admin' });
  // Borrows the date of a holiday already stored, so that the create meets a duplicate as soon as
  // the name is valid. The two spaces are blank once trimmed.
  await fillNew(app, app.db.holidays.get(2).date, '  ');
  await app.press('Desar');
  expect(app.sent('POST', HOLIDAYS)).toEqual([]);

  await app.type('holiday-name', 'Pont');
  await app.press('Desar');
  await app.sees('Aquest dia ja està marcat com a festiu.');
  expect((await app.sees('holiday-name')).props.value).toBe('Pont');
});

test('an edit sends no date, and keeps the exemption of an activity no longer offered', async () => {
  const app = await startApp('/admin/festius', {
    as: 'admin',
    // Holiday 2 exempts this activity. Turning it off hides its chip, yet its id must still be in
    // the request.
    prepare: ({ db }) => db.activities.update(ACTIVITY.technique, { is_active: false }),
  });
  await app.press('holiday-row-2');
  await app.seesNo(`holiday-exempt-${ACTIVITY.technique}`);
  await app.press('Desar');

  expect(app.sent('PATCH', `${HOLIDAYS}/2`)).toEqual([
    { name: 'Festa local', exempt_activity_ids: [ACTIVITY.technique] },
  ]);
  await app.sees(/cap sessió futura programada\. 0 sessions tornen a estar programades\.$/);
});

test("a slow deletion ignores a second tap, but not another day's", async () => {
  const app = await startApp('/admin/festius', { as: 'admin' });
  app.hold('DELETE', ONE_HOLIDAY);
  // Holiday 1 is tapped twice and holiday 2 once while the deletions are held: the repeat is
  // dropped, which gives two requests and not three.
  for (const id of [1, 1, 2]) await app.press(`holiday-row-${id}-delete`);
  expect(app.requests('DELETE', ONE_HOLIDAY)).toHaveLength(2);
});
