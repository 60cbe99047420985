/*
 * Checks the colour limits directly, and the attendance screen through the whole app with prepared
 * server answers. The screen tests follow one user path each, so their steps depend on the ones
 * before. They look at the requests as well as the texts, to prove which view asked for what.
 */
import { T } from '@/ui';
import { startApp } from '@test/startApp';

import { SESSION } from '../../../../demo-server/ids';
import { rateColor } from './metricsRules';

const STATS = '/admin/attendance/stats';
const UNCONFIRMED = '/admin/attendance/unconfirmed';

// Each limit is tried on the value itself and just below it: 70 and 40 still belong to the better
// colour.
test.each([
  [70, T.sPresent],
  [69.9, T.sJustificada],
  [40, T.sJustificada],
  [39.9, T.sAbsent],
])('a rate of %d has its colour', (pct, color) => {
  expect(rateColor(pct)).toBe(color);
});

test('the players unfold twelve at a time, and fold again after the other view', async () => {
  const per_player = Array.from({ length: 30 }, (_, index) => ({
    player_id: index,
    full_name: `Infant ${index}`,
    present: 1,
    total: 2,
    pct: 50,
  }));
  const app = await startApp('/admin/assistencia', {
    as: 'admin',
    // The answer is set before the app starts, because the screen asks for stats as soon as it
    // opens.
    prepare: ({ answer }) =>
      answer('GET', STATS, { data: { total_marked: 60, present_pct: 62.5, per_player } }),
  });
  await app.sees('62.5%');
  await app.sees('Dimecres 11/11/2026 – Dimecres 18/11/2026');
  // The hidden view has sent no request.
  expect(app.requests('GET', UNCONFIRMED)).toEqual([]);

  // Eight of 30 are shown, so 22 remain; twelve more leave 10, and the next tap shows them all.
  await app.press("Veure'n més (22)");
  await app.press("Veure'n més (10)");
  expect(app.all(/^Infant /)).toHaveLength(30);
  await app.seesNo(/^Veure'n més/);

  await app.press('segmented-unconfirmed');
  await app.press('segmented-metrics');
  expect(app.all(/^Infant /)).toHaveLength(8);

  // A total of zero is enough for the empty state, with no other field sent.
  app.answer('GET', STATS, { data: { total_marked: 0 } });
  await app.press('30 dies');
  await app.sees('Cap assistència marcada en aquest període.');
  // Thirty days before 18 November is 19 October.
  expect(app.requests('GET', STATS).at(-1)?.query).toEqual({
    from: '2026-10-19',
    to: '2026-11-18',
  });
});

test('an unconfirmed session opens and leads back; an empty window says so', async () => {
  const app = await startApp('/admin/assistencia', { as: 'admin' });
  await app.press('segmented-unconfirmed');
  await app.sees(/^\d+ sessions · \d+ jugadors sense confirmar$/);
  expect(app.texts(`unconfirmed-session-${SESSION.wednesday}`)).toContain('Pau Ferrer Puig');

  // From here on the server answers with an empty list, for any window.
  app.answer('GET', UNCONFIRMED, { data: [], meta: { within_hours: 168 } });
  await app.press('1 setmana');
  await app.sees(/han confirmat .* properes 168h\.$/);
  // One request for each window so far, the default 48 hours first.
  expect(app.requests('GET', UNCONFIRMED).map(({ query }) => query.within_hours)).toEqual([
    '48',
    '168',
  ]);

  // The 48-hour list was loaded before the empty answer, so its card is still there to press.
  await app.press('48h');
  await app.press(`unconfirmed-session-${SESSION.wednesday}`);
  await app.isAt(`/sessions/${SESSION.wednesday}`);
  await app.press('Enrere');
  await app.isAt('/admin/assistencia');
  // By now the server has nobody left to confirm.
  await app.seesNo(`unconfirmed-session-${SESSION.wednesday}`);
});
