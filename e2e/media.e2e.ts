/*
 * Follows media from upload to viewing: an administrator fills a new folder with two photos and a
 * video, publishes them together, and a family then opens one of the photos. The family is made a
 * member beforehand, in the server's data, because the library has a locked state that must not
 * show.
 */
import { pitchPhoto } from '../demo-server/drawing/pitch';
import { PLAN, PLAYER, priceId } from '../demo-server/ids';
import { type DemoServer, expect, test } from './fixture';
import { pickFiles } from './steps';

const PHOTOS = ['equip.png', 'copa.png'].map((name, seed) => ({
  name,
  mimeType: 'image/png',
  buffer: Buffer.from(pitchPhoto(name, seed).read()),
}));

/**
 * Copies Pau's existing subscription, with `fee` spread last so that its plan, price and status
 * win. The id is blanked so that the copy does not carry that of the original. Without a
 * subscription to copy, nothing is added.
 */
function makePauAMember({ db }: DemoServer) {
  const fee = { plan_id: PLAN.club, plan_price_id: priceId(PLAN.club), status: 'active' } as const;
  const subscription = db.subscriptions.first({ player_id: PLAYER.pau });
  if (subscription) db.subscriptions.insert({ ...subscription, ...fee, id: undefined });
}

test('what an administrator uploads and publishes reaches a member family', async ({
  page,
  open,
  server,
}) => {
  makePauAMember(server);
  // The video's poster would come from its provider.
  await page.route('https://img.youtube.com/**', (route) => route.abort());

  await open('/admin/biblioteca', { as: 'admin' });
  await page.getByTestId('media-fab').click();
  await page.getByPlaceholder('Nom de la nova carpeta').fill('Torneig de Nadal');
  await page.keyboard.press('Enter');
  await page.getByText('Torneig de Nadal').click();

  await page.getByTestId('media-fab').click();
  await pickFiles(page.getByTestId('upload-src-photos'), PHOTOS);
  await page.getByTestId('upload-submit').click();
  await expect(page.getByText('copa.png')).toBeVisible();

  await page.getByTestId('media-fab').click();
  await page.getByText('Vídeo', { exact: true }).click();
  await page.getByLabel('Enllaç del vídeo').fill('https://youtu.be/tavmirNadal');
  await page.getByTestId('input-video-titol').fill('Resum de la final');
  await page.getByTestId('upload-submit').click();

  const draftTags = page.getByTestId(/^asset-esborrany-/);
  // Two photos and one video make three drafts; counting them first gives meaning to the zero
  // after publishing.
  await expect(draftTags).toHaveCount(3);
  await page.getByTestId('publicar-tot').click();
  await expect(page.getByText('S’han publicat 3 elements')).toBeVisible();
  await expect(draftTags).toHaveCount(0);

  await open('/biblioteca', { as: 'family' });
  await expect(page.getByText('Resum de la final')).toBeVisible();
  await expect(page.getByTestId('library-locked')).toBeHidden();

  // The second photo uploaded: the pager has to open on it, with its bytes loaded.
  const cup = server.db.assets.first(({ file }) => file?.name === 'copa.png');
  await page.getByTestId(`feed-foto-${cup?.id}`).click();
  const picture = page.getByTestId(`viewer-photo-${cup?.id}`).locator('img');
  await expect(picture).toBeVisible();
  await expect(picture).toBeInViewport({ ratio: 0.9 });
  // An image has a natural width of 0 until it has loaded, so this fails for an empty frame.
  await expect(picture).toHaveJSProperty('naturalWidth', 640);
});
