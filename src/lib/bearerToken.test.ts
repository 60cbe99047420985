/*
 * Checks that the token goes only to addresses with the back end's scheme, host and port.
 */
import { bearerHeaders } from './bearerToken';

const BACK_END = 'https://api.example.com/';

// URL parsing lowers the host's case and drops the default port 443.
test.each([
  'https://api.example.com/api/v1/players/7/photo/file',
  'https://API.example.com:443/badge.png',
])('%s gets the token, when there is one', (url) => {
  expect(bearerHeaders(url, BACK_END, 'secret')).toEqual({ Authorization: 'Bearer secret' });
  expect(bearerHeaders(url, BACK_END, null)).toBeUndefined();
});

// What stands before an "@" is user information, so the host there is example.org. The last
// address does not parse at all.
test.each([
  'https://example.org/photo.png',
  'https://api.example.com.example.org/photo.png',
  'https://api.example.com@example.org/photo.png',
  'https://api.example.com\\@example.org/photo.png',
  'https://api.example.com:8443/photo.png',
  'http://api.example.com/photo.png',
  'httpphoto.png',
])('%s does not', (url) => {
  expect(bearerHeaders(url, BACK_END, 'secret')).toBeUndefined();
});
