/*
 * Runs the library feed inside the started app against a faked back end, once as a family and once
 * as a visitor. One small library serves all the tests, and its four assets each take a different
 * path through the post card. The family tests vary only the membership answer, which decides
 * about the invitation but must leave the feed alone.
 */
import type { MediaAsset } from '@/api-client';
import { buildSettings } from '@/platform/buildSettings';
import { startApp } from '@test/startApp';

/**
 * In order: a video that can be embedded, a photo with a picture and an encoded title, a video
 * with only a web address, and a photo with no file at all.
 */
const LIBRARY: MediaAsset[] = [
  { id: 1, type: 'video', video_provider: 'youtube', video_id: 'abc' },
  { id: 2, type: 'photo', title: 'Foto%20d’equip', file_url: '/api/v1/assets/2/file' },
  { id: 3, type: 'video', title: 'Entrevista', video_url: 'https://example.com/entrevista' },
  { id: 4, type: 'photo' },
];

/**
 * A null status makes the membership request fail with a 503 instead of answering.
 */
function openLife(status: string | null) {
  return startApp('/(app)/biblioteca', {
    as: 'family',
    prepare(backEnd) {
      backEnd.answer('GET', '/club/library', { data: LIBRARY });
      if (status === null) backEnd.fail('GET', '/club/membership', 503);
      else
        backEnd.answer('GET', '/club/membership', [{ player_id: 7, player_name: 'Pau', status }]);
    },
  });
}

// The first post is checked before the button is pressed, as the invitation must stand beside the
// feed and not replace it.
test.each(['none', 'overdue'])('a family whose membership is %s is invited in', async (status) => {
  const app = await openLife(status);
  await app.sees('feed-post-1');
  await app.press('library-join');
  await app.isAt('/club');
});

test('a member plays a video in its card, and opens everything else in the viewer', async () => {
  const app = await openLife('active');
  await app.sees('feed-poster-1');
  await app.seesNo('library-locked');
  await app.seesNo('video-player');
  await app.press('feed-play-1');
  // The id 'abc' from the fixture has to reach the embedded page, and the page has to be given the
  // app's web origin as its base.
  expect((await app.sees('video-player')).props.source).toEqual({
    baseUrl: buildSettings.webOrigin,
    html: expect.stringContaining('youtube.com/embed/abc?'),
  });

  await app.sees('Foto d’equip');
  await app.press('feed-foto-2');
  expect(app.texts('viewer-photo-2')).toEqual(['Foto%20d’equip']);
  await app.fire('asset-viewer', 'requestClose');

  // The photo without a file has neither picture nor title, so it shows as a row with the fallback
  // name.
  expect(app.texts('feed-obre-4')).toEqual(['Document']);
  await app.press('feed-obre-3');
  await app.sees('Vídeo no vàlid');
  await app.seesNo('Obrir a YouTube');
});

// Leaving the tab takes the player away, so on return the poster's play button is there again and
// nothing plays until it is pressed.
test('a video stops when its tab is left', async () => {
  const app = await openLife('active');
  await app.press('feed-play-1');
  await app.press('tab-index');
  await app.press('tab-biblioteca');
  await app.sees('feed-play-1');
  await app.seesNo('video-player');
});

test('memberships that keep failing show the invitation and do not interrupt the feed', async () => {
  const app = await openLife(null);
  // The waits on both sides of the tap give the failing membership request time to go on failing.
  // If that put the screen back into its loading state, the video started in between would be
  // lost.
  await app.wait(8000);
  await app.press('feed-play-1');
  await app.wait(7000);
  await app.sees('library-locked');
  await app.sees('video-player');
});

test('for a visitor only videos play, and every other post is locked as a whole', async () => {
  const invitation = 'Contingut per a usuaris registrats';
  // Every post keeps its asset, so what is locked here is locked by the public mode and not by a
  // missing asset.
  const posts = LIBRARY.map((asset) => ({ ...asset, asset }));
  const app = await startApp('/(public)/continguts', {
    prepare: (backEnd) => backEnd.answer('GET', '/public/library/feed', { data: posts }),
  });
  await app.press('feed-play-1');
  // The card of a playable video has no press of its own, so tapping it must not bring up the
  // invitation.
  await app.press('feed-post-1');
  await app.seesNo(invitation);
  // The three are posts 2, 3 and 4; only the first can be embedded.
  expect(app.all(/^feed-pany-/)).toHaveLength(3);
  await app.seesNo(/^feed-foto-/);

  // The tap lands on the title, outside the lock picture, which shows that the whole card reacts.
  await app.press('Foto d’equip');
  await app.sees(invitation);
});
