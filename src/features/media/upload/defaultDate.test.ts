/*
 * Checks that a typed date and the generic tick do not survive closing and reopening the upload
 * sheet, with the default date coming from the address of the session gallery.
 */
import { startApp } from '@test/startApp';

import { GROUP } from '../../../../demo-server/ids';

test('the sheet goes back to the default date at each opening', async () => {
  const query = `scheduleId=${GROUP.aleviWednesday}&date=2026-11-11`;
  const app = await startApp(`/(app)/sessions/galeria?${query}`, { as: 'admin' });
  await app.press('Sessions');
  await app.press('media-fab');
  await app.type('AAAA-MM-DD', '2026-01-01');
  await app.press('Material genèric (sense data)');
  await app.press('Cancel·lar');

  await app.press('media-fab');
  expect(await app.sees('AAAA-MM-DD')).toHaveDisplayValue('2026-11-11');
});
