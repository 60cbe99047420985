/*
 * Checks the helpers behind the asset list with small tables of input and expected output: display
 * names, sorting, saved file names, and the addresses of posters and players.
 */
import type { MediaAsset } from '@/api-client';

import { htmlDelReproductor } from '../viewer/embedPage';
import { assetName } from './assetDisplay';
import { type AssetSort, NEWEST_FIRST, nextSort, sortAssets } from './assetSort';
import { savedFileName } from './downloadAsset';
import { playerAddress, posterDelVideo } from './videoAddresses';

// Decoding keeps the plus sign, as `decodeURIComponent` does not read it as a space. "Al%20100%"
// ends in a bare percent sign, which makes the decoding throw, so the whole text stays as it came.
// An empty title gives way to the file name, and then to the name of the kind.
test.each([
  [{ type: 'photo', title: 'Gol%20d%C3%A9u+1' }, 'Gol déu+1'],
  [{ type: 'photo', title: 'Al%20100%' }, 'Al%20100%'],
  [{ type: 'document', title: '', original_filename: 'acta%201.pdf' }, 'acta 1.pdf'],
  [{ type: 'photo' }, 'Foto'],
  [{ type: 'video' }, 'Vídeo'],
  [{ type: 'document' }, 'Document'],
] as const)('%j is named %s', (asset, name) => {
  expect(assetName({ id: 1, ...asset })).toBe(name);
});

// The taps run through `nextSort` from newest first. In the last case the return to the date
// starts from the newest again, although the first tap had turned it to oldest first.
test.each([
  [[], [2, 1, 3, 4]],
  [['date'], [4, 1, 3, 2]],
  [['name'], [4, 2, 3, 1]],
  [
    ['name', 'name'],
    [1, 3, 2, 4],
  ],
  [
    ['date', 'name', 'date'],
    [2, 1, 3, 4],
  ],
] as [AssetSort['key'][], number[]][])('after tapping %j the order is %j', (taps, order) => {
  // Assets 1 and 3 share a date and stay in that order in both directions. Asset 1's later
  // `created_at` must not count, as `material_date` goes first. Asset 4 has neither name nor date,
  // so it sorts as an empty text: first when ascending, last when descending.
  const assets: MediaAsset[] = [
    { id: 1, type: 'photo', title: 'Zona', material_date: '2026-03-01', created_at: '2026-09-01' },
    { id: 2, type: 'photo', title: 'Àrea', created_at: '2026-03-01T10:00:00Z' },
    { id: 3, type: 'photo', original_filename: 'banda.jpg', material_date: '2026-03-01' },
    { id: 4, type: 'photo' },
  ];
  expect(sortAssets(assets, taps.reduce(nextSort, NEWEST_FIRST)).map(({ id }) => id)).toEqual(
    order,
  );
});

// The emoji takes two UTF-16 units and so leaves two underscores. A name of dots alone, or none at
// all, falls back to one made from the id.
test.each([
  ['Acta (còpia).pdf', 'Acta__c_pia_.pdf'],
  ['gol🎉.jpg', 'gol__.jpg'],
  ['../clau.pdf', '.._clau.pdf'],
  ['..', 'tavmir-42'],
  ['.', 'tavmir-42'],
  [null, 'tavmir-42'],
])('the file %s is saved as %s', (original_filename, name) => {
  expect(savedFileName({ id: 42, original_filename })).toBe(name);
});

// The slash and the question mark are percent-encoded, so the id stays a single segment of the
// path.
test("a video's id cannot change the address of its poster or of its player", () => {
  const youtube = { video_provider: 'youtube', video_id: '../a?b' };
  const vimeo = { ...youtube, video_provider: 'vimeo' };

  expect(posterDelVideo(youtube)).toBe('https://img.youtube.com/vi/..%2Fa%3Fb/hqdefault.jpg');
  expect(posterDelVideo(vimeo)).toBeNull();
  expect(playerAddress(vimeo)).toBe('https://player.vimeo.com/video/..%2Fa%3Fb?playsinline=1');
});

// Double quotes and angle brackets become entities, so they cannot end the attribute. The
// apostrophe may stay, because the attribute stands in double quotes.
test.each([
  ['"><script>', '&quot;&gt;&lt;script&gt;'],
  [
    playerAddress({ video_provider: 'youtube', video_id: "a'b" }),
    "https://www.youtube.com/embed/a'b?playsinline=1&rel=0",
  ],
])("the address %s stays inside the frame's source", (address, source) => {
  expect(htmlDelReproductor(address)).toContain(`<iframe src="${source}" allow=`);
});
