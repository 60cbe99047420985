/*
 * Tests which pictures are requested with the token and what makes a cached one load again. Each
 * test starts with a fake file server and a configuration whose `getToken` reads the `token`
 * variable, so assigning to it renews the token.
 */
import { act, render, screen } from '@testing-library/react-native';

import { getMediaUrl } from '@/api-client';
import { device } from '@test/fakes';
import { serveFile } from '@test/fileServer';

import { AuthImage } from './AuthImage';
import {
  authImageSource,
  clearAuthImageCache,
  configureAuthImage,
  invalidateAuthImage,
} from './authImageSource';

const PHOTO = '/api/v1/players/7/photo/file';
let token: string;

const shownSource = () => screen.getByTestId('photo').props.source;

beforeEach(() => {
  serveFile('');
  token = 'first';
  configureAuthImage({ getToken: () => token, resolveUrl: getMediaUrl });
});

test('each draw carries the token of the moment', async () => {
  await render(<AuthImage testID="photo" path={PHOTO} />);
  // No `onTokenChange` is configured, so the assignment alone redraws nothing; the new token is
  // read during the rerender.
  token = 'renewed';
  await screen.rerender(<AuthImage testID="photo" path={PHOTO} />);
  expect(shownSource().headers).toEqual({ Authorization: 'Bearer renewed' });
});

// Joined to the base address, the second path turns api.example.com into the user part of the URL
// and example.org into its host.
test.each([
  ['https://example.org/photo.png', 'https://example.org/photo.png'],
  ['@example.org/photo.png', 'https://api.example.com@example.org/photo.png'],
])('%s is shown without the token', (path, uri) => {
  expect(authImageSource(path)).toMatchObject({ uri, headers: undefined });
});

test.each([
  ['a replaced photo', () => invalidateAuthImage(PHOTO)],
  ['signing out', clearAuthImageCache],
])('%s empties both caches and makes the picture on screen load again', async (_case, drop) => {
  await render(<AuthImage testID="photo" path={PHOTO} />);
  await act(drop);

  const address = `https://api.example.com${PHOTO}`;
  // The address is the same both times: the changed revision causes the second fetch.
  expect(device.picturesFetched).toEqual([address, address]);
  expect(device.pictureCachesCleared).toEqual(['memory', 'disk']);
});
