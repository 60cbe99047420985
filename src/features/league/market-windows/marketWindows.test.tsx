/*
 * Checks the market windows at two levels. The tables call the pure rules directly, and the other
 * tests start the app as an admin, press elements by testID and compare the requests sent with
 * what the screen shows. Holding a request open lets a test look at the screen while the answer is
 * still pending.
 */
import { choose } from '@test/choose';
import { startApp } from '@test/startApp';

import { MARKET_WINDOW, SEASON } from '../../../../demo-server/ids';
import { canSaveWindow, WINDOW_FORM_INITIAL, windowRowMeta } from './windowRules';

const WINDOWS = '/admin/league/market-windows';

// Parts without a value must leave no stray dot behind, as the first row shows. The third row pins
// the day as it is written in the timestamp: 23:30 UTC on 31 January is already 1 February in a
// zone one hour ahead, yet 31/01/2025 is expected.
test.each([
  [{}, 'Número 1'],
  [{ opens_at: '2024-12-20' }, 'Número 1 · Obre (informatiu): 20/12/2024'],
  [{ closes_at: '2025-01-31T23:30:00Z' }, 'Número 1 · Tanca (informatiu): 31/01/2025'],
  [
    { season_name: '2024-25', is_main: true, opens_at: '2024-12-20', closes_at: '2025-01-31' },
    'Número 1 · 2024-25 · És la finestra principal · 20/12/2024 → 31/01/2025',
  ],
])('the description of %j', (fields, meta) => {
  expect(windowRowMeta({ id: 1, season_id: 1, name: '', window_number: 1, ...fields })).toBe(meta);
});

// Each row spoils one field of an otherwise valid form, except ' 2 ', which shows that spaces
// around the number are accepted. '1.000' is refused rather than read as one or as a thousand.
test.each([
  [{ window_number: ' 2 ' }, true],
  [{ window_number: '' }, false],
  [{ window_number: '0' }, false],
  [{ window_number: '1.5' }, false],
  [{ window_number: 'dos' }, false],
  [{ name: '  ' }, false],
  [{ season_id: '' }, false],
  [{ window_number: '1.000' }, false],
])('a new window with %j can be saved: %s', (fields, expected) => {
  const form = { ...WINDOW_FORM_INITIAL, season_id: '2', name: 'Nadal', ...fields };
  expect(canSaveWindow(form, true)).toBe(expected);
});

test('a window is created, edited without its season, and deleted only while it has no moves', async () => {
  const app = await startApp('/admin/league/mercat', { as: 'admin' });
  await app.press('market-window-new');
  await choose(app, 'market-window-season', SEASON.current);
  await app.type('market-window-name', ' Nadal ');
  await app.press('market-window-save');
  // The number 1 comes from the initial form, since the test types none. The name has lost its
  // spaces, and the untouched dates go out as null instead of empty strings.
  const body = { name: 'Nadal', window_number: 1, is_main: false, opens_at: null, closes_at: null };
  expect(app.sent('POST', WINDOWS)).toEqual([{ ...body, season_id: SEASON.current }]);

  const id = app.db.marketWindows.first({ name: 'Nadal' })?.id;
  await app.press(`market-window-edit-${id}`);
  await app.seesNo('market-window-season');
  await app.type('market-window-number', '3');
  await app.press('market-window-save');
  // Exact equality also proves that season_id is absent from the update.
  expect(app.sent('PATCH', `${WINDOWS}/${id}`)).toEqual([{ ...body, window_number: 3 }]);

  // Its new number has moved it.
  await app.wait(1000);
  await app.press(`market-window-delete-${id}`);
  await app.press('Eliminar');
  await app.seesNo('Nadal');
  await app.wait(700);
  // This window already has moves, so the server refuses and the screen must show the reason.
  await app.press(`market-window-delete-${MARKET_WINDOW.open}`);
  await app.press('Eliminar');
  await app.sees('Aquesta finestra ja té moviments: no es pot esborrar.');
});

test('one switch moves at a time, and shows what the server holds', async () => {
  const app = await startApp('/admin/league/mercat', { as: 'admin' });
  // The opening stays unanswered until release() is called, so the checks up to there see the
  // screen in mid-request.
  const release = app.hold('POST', /\/open$/);
  await app.press(`market-window-toggle-${MARKET_WINDOW.next}`);
  expect(await app.sees(`market-window-toggle-${MARKET_WINDOW.open}`)).toBeDisabled();
  // Pressing the disabled switch must send nothing, which the last line confirms: no close request
  // has gone out.
  await app.press(`market-window-toggle-${MARKET_WINDOW.open}`);
  // The badge still reads closed, because the new state is shown only once the server has
  // confirmed it.
  expect(app.texts(`market-window-state-${MARKET_WINDOW.next}`)).toEqual(['Tancada']);
  release();

  await app.sees('Finestra oberta.');
  await app.settle();
  expect(app.texts(`market-window-state-${MARKET_WINDOW.next}`)).toEqual(['Oberta']);
  expect(app.requests('POST', /\/close$/)).toEqual([]);
});

// 'abc' is not a number and must be turned down without asking the server, hence 0 requests. '99'
// is well formed, so it takes one request to learn that there is no such window.
test.each([
  ['abc', 'market-window-invalid', 0],
  ['99', 'market-window-missing', 1],
])('the window "%s" shows %s', async (id, state, requests) => {
  const app = await startApp(`/admin/league/mercat/${id}`, { as: 'admin' });
  await app.sees(state);
  expect(app.requests('GET', /^\/admin\/(league|teams)/)).toHaveLength(requests);
});

test('a slow deletion does not swallow that of another window', async () => {
  const app = await startApp('/admin/league/mercat', { as: 'admin' });
  const release = app.hold('DELETE', /market-windows/);
  // Both deletions are confirmed while neither has been answered, so the second starts with the
  // first still under way.
  for (const id of [MARKET_WINDOW.open, MARKET_WINDOW.next]) {
    await app.press(`market-window-delete-${id}`);
    await app.press('Eliminar');
  }
  release();
  await app.seesNo(`market-window-card-${MARKET_WINDOW.next}`);
});
