/*
 * Checks that the upload sheet returns to its default date at each opening, with the date handed
 * to MediaBrowser as a prop.
 */
import { startApp } from '@test/startApp';

import { GROUP } from '../../../../demo-server/ids';
import { MediaBrowser } from '../browser/MediaBrowser';

/**
 * Takes the place of the library screen in the started app, so the route's address need not carry
 * a date.
 */
function DatedGallery() {
  return (
    <MediaBrowser
      scope="activity"
      targetId={GROUP.aleviWednesday}
      canManage
      defaultMaterialDate="2026-11-11"
    />
  );
}

test('the sheet goes back to the default date at each opening', async () => {
  const app = await startApp('/(app)/admin/biblioteca', {
    as: 'admin',
    screens: { '(app)/admin/biblioteca': DatedGallery },
  });
  await app.press('Sessions');
  await app.press('media-fab');
  await app.type('AAAA-MM-DD', '2026-01-01');
  await app.press('Material genèric (sense data)');
  await app.press('Cancel·lar');

  await app.press('media-fab');
  expect(await app.sees('AAAA-MM-DD')).toHaveDisplayValue('2026-11-11');
});
