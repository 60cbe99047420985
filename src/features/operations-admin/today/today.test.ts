/*
 * Checks the day screen's window of dates, its change of day overnight, and the way into a session
 * and back.
 */
import { startApp } from '@test/startApp';

import { SESSION } from '../../../../demo-server/ids';

test('the range sets the window, which crosses the end of the year', async () => {
  const now = new Date('2025-12-30T10:00:00+01:00');
  const app = await startApp('/admin/avui', { as: 'admin', now });
  await app.sees('30/12/2025');

  // Set after the first load, so only the wider range comes back empty and shows the empty text.
  app.answer('GET', '/sessions', { data: [] });
  await app.press('7 dies');

  await app.sees('30/12/2025 – 05/01/2026');
  await app.sees('Cap sessió en aquest rang.');
  // One request for each range, with both end dates included.
  expect(app.requests('GET', '/sessions').map(({ query }) => query)).toEqual([
    { from: '2025-12-30', to: '2025-12-30' },
    { from: '2025-12-30', to: '2026-01-05' },
  ]);
});

test('a screen left open overnight shows the new day', async () => {
  const app = await startApp('/admin/avui', { as: 'admin' });
  await app.sees('18/11/2026');
  // A full day later the date line must have moved on without a press.
  await app.comeBackLater(24 * 60 * 60_000);
  await app.sees('19/11/2026');
});

test('a session opens and leads back to the day', async () => {
  const app = await startApp('/admin/avui', { as: 'admin' });

  await app.press(`session-row-${SESSION.wednesday}`);
  await app.isAt(`/sessions/${SESSION.wednesday}`);
  expect(app.params()).toMatchObject({ from: '/admin/avui' });

  await app.press('Enrere');
  await app.isAt('/admin/avui');
});
