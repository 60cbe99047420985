/*
 * Runs downloads against a fake server and a fake device, and checks both ends: what the requests
 * carried, and what was saved or left in the cache. The device keeps saved files apart from cached
 * ones, so a leftover copy can be told from a real save. The last test covers the opening of web
 * addresses.
 */
import { configureClient } from '@/api-client';
import { device } from '@test/fakes';
import { serveFile } from '@test/fileServer';
import { routeRequestsTo } from '@test/network';

import { downloadAndSave, downloadExport } from './downloads';
import { openWebAddress } from './webAddress';

test('an export is fetched with the token, saved where the user says and gone from the cache', async () => {
  const requests = serveFile('files i columnes');
  await downloadExport('/admin/exports/billing', 'billing.XLSX');

  expect(requests).toEqual([
    { url: 'https://api.example.com/api/v1/admin/exports/billing', authorization: 'Bearer secret' },
  ]);
  // The upper-case extension still finds the spreadsheet type, and the name is saved as given.
  expect(device.savedFiles).toEqual([
    {
      name: 'billing.XLSX',
      type: expect.stringContaining('spreadsheetml'),
      content: Buffer.from('files i columnes'),
    },
  ]);
  expect(device.files.size).toBe(0);
});

test.each([401, 500])('a %i answer is a failure, not a spreadsheet', async (status) => {
  serveFile('{"error":"No"}', status);
  await expect(downloadExport('/admin/exports/billing', 'billing.xlsx')).rejects.toThrow(
    String(status),
  );
  // The refused answer has its own cache file, which `downloadFile` discards before it throws.
  expect([device.savedFiles.length, device.files.size]).toEqual([0, 0]);
});

test('a file that is refused to a renewed token too is not asked for again', async () => {
  // Each renewal raises this count and so changes the token, which is what lets `downloadFile` try
  // a second time.
  let renewals = 0;
  configureClient(
    'https://api.example.com/api/v1',
    () => `token ${renewals}`,
    () => (renewals += 1),
    jest.fn(),
    () => 'refresh token',
  );
  const tokens: (string | null)[] = [];
  routeRequestsTo(({ url, headers }) => {
    if (url.endsWith('/auth/refresh')) return Response.json({});
    // Only requests for the file are recorded, since the client's own call to renew the token
    // passes through here too.
    if (url.endsWith('.xlsx')) tokens.push(headers.get('Authorization'));
    // From the tenth request for the file the status is 500, so an endless retry would end in a
    // failed assertion and not in a hang.
    return Response.json({}, { status: tokens.length > 9 ? 500 : 401 });
  });
  await expect(downloadExport('/billing.xlsx', 'billing.xlsx')).rejects.toThrow('401');
  expect(tokens).toEqual(['Bearer token 0', 'Bearer token 1']);
});

test('a download that is cut in mid-body fails and leaves no file', async () => {
  serveFile(
    new ReadableStream({
      // One chunk gets through before the error, so the download breaks after it has begun.
      start: (body) => body.enqueue(Buffer.from('files i')),
      pull: (body) => body.error(new Error('unexpected end of stream')),
    }),
  );
  await expect(downloadExport('/admin/exports/billing', 'billing.xlsx')).rejects.toThrow(
    'unexpected end of stream',
  );
  expect([device.savedFiles.length, device.files.size]).toEqual([0, 0]);
}, 5000);

test('choosing no folder saves nothing and is no failure', async () => {
  serveFile('files i columnes');
  // `downloadAndSave` ignores whether the save was cancelled, so the promise resolves as usual.
  device.choosesFolder = false;
  await downloadExport('/admin/exports/billing', 'billing.xlsx');
  expect(device.savedFiles).toEqual([]);
});

test('downloads of one name do not disturb each other, and a foreign host gets no token', async () => {
  const requests = serveFile('acta');
  // Both start together and may share a millisecond; the running number in the cache name keeps
  // their files apart.
  await Promise.all([1, 2].map((id) => downloadAndSave(`https://example.org/${id}`, 'acta.pdf')));

  expect(device.savedFiles.map(({ content }) => String(content))).toEqual(['acta', 'acta']);
  expect(requests.map(({ authorization }) => authorization)).toEqual([null, null]);
});

// The scheme may be in capitals and the address is passed on unchanged, but a scheme that merely
// begins like `http` is rejected.
test('only web addresses reach the system', async () => {
  await openWebAddress('HTTPS://pay.example.com/1');
  for (const url of [
    'intent://scan/#Intent;end',
    'javascript://%0Aalert(1)',
    'httpx://example.com',
    null,
  ]) {
    await expect(openWebAddress(url)).rejects.toThrow('Not a web address');
  }
  expect(device.openedUrls).toEqual(['HTTPS://pay.example.com/1']);
});
