/*
 * Runs the API client on React Native's own request and form classes, with only the native
 * networking module replaced. The mock records what each request would hand to Android, then plays
 * back the events of an answer. Statuses queued in mockStatuses are used up in order, and the
 * tests inspect mockSent afterwards.
 */
import type * as Api from '..';

/** React Native's own XMLHttpRequest and FormData, down to what they hand to Android. */
type NativeRequest = {
  method: string;
  headers: Record<string, string>;
  body: unknown;
  timeout: unknown;
  withCredentials: unknown;
};
type Listener = (event: unknown[]) => void;

/**
 * Jest lifts jest.mock above the other code and lets its factory use outside variables only when
 * their names begin with 'mock'.
 */
const mockSent: NativeRequest[] = [];
const mockStatuses: number[] = [];
const mockListeners = new Set<{ event: string; listener: Listener }>();

jest.mock('react-native/Libraries/Network/RCTNetworking', () => ({
  default: {
    addListener(event: string, listener: Listener) {
      const entry = { event, listener };
      mockListeners.add(entry);
      return { remove: () => mockListeners.delete(entry) };
    },
    sendRequest(...args: [string, string, string, Record<string, string>, unknown, ...unknown[]]) {
      const [method, , url, headers, data] = args;
      const toNative = require('react-native/Libraries/Network/convertRequestBody').default;
      // Positions 7 and 9 of the native call; the one between them is skipped.
      const [timeout, , withCredentials] = args.slice(7);
      // push returns the new length, so the first request has id 1, the second 2.
      const id = mockSent.push({ method, headers, body: toNative(data), timeout, withCredentials });
      const emit = (name: string, ...event: unknown[]) =>
        [...mockListeners].find((entry) => entry.event === name)?.listener([id, ...event]);

      const onCreated = args.find((arg) => typeof arg === 'function');
      onCreated?.(id);
      // Answers on a later turn, once the request has received its id and can recognise its own
      // events.
      setTimeout(() => {
        emit('didReceiveNetworkResponse', mockStatuses.shift() ?? 200, {}, url);
        // Each answer carries a token, so the same body serves a refresh and an ordinary request.
        emit('didReceiveNetworkData', '{"access_token":"new"}');
        emit('didCompleteNetworkResponse');
      });
    },
  },
}));

const { FormData, XMLHttpRequest } = globalThis;
let api: typeof Api;

beforeEach(() => {
  // Emptied in place, since the mock holds on to this same array.
  mockSent.length = 0;
  // The HTTP library looks at the globals once, as it loads.
  jest.resetModules();
  globalThis.FormData = require('react-native/Libraries/Network/FormData').default;
  globalThis.XMLHttpRequest = require('react-native/Libraries/Network/XMLHttpRequest').default;
  api = require('..');
  // There is no access token, so a first request goes out without a bearer. The last getter
  // supplies the refresh token that a 401 needs.
  api.configureClient(
    'https://example.com/api/v1',
    () => null,
    jest.fn(),
    jest.fn(),
    () => 'r',
  );
});

afterAll(() => Object.assign(globalThis, { FormData, XMLHttpRequest }));

test('an upload leaves as a form, with its type left to Android, and again after a refresh', async () => {
  const file = { uri: 'file:///cache/a.pdf', name: 'a.pdf', type: 'application/pdf' };
  mockStatuses.push(401);

  await api.assetsApi.uploadBatch(3, [file], { docType: 'report' });

  // The 401 goes to the upload; the refresh and the second upload find the queue empty and get
  // 200. The middle entry is the refresh.
  const [upload, , resent] = mockSent;
  expect(upload?.headers).not.toHaveProperty('content-type');
  expect(upload?.body).toMatchObject({
    formData: [
      { fieldName: 'files[]', ...file },
      { fieldName: 'doc_type', string: 'report' },
    ],
  });
  expect(resent).toEqual({
    ...upload,
    headers: { ...upload?.headers, authorization: 'Bearer new' },
  });
});

test('each file of an upload has the time of a whole request, which on Android covers the sending', async () => {
  const file = { uri: 'file:///cache/a.jpg', name: 'a.jpg', type: 'image/jpeg' };
  await api.assetsApi.uploadBatch(3, [file]);
  await api.assetsApi.uploadBatch(3, [file, file, file]);
  // One file gets 60 seconds, and three get 3 × 60 = 180.
  expect(mockSent.map(({ timeout }) => timeout)).toEqual([60_000, 180_000]);
});

test('no cookie is sent or kept, lest one account leave it to the next', async () => {
  await api.meApi.get();
  expect(mockSent).toMatchObject([{ withCredentials: false }]);
});

test('a DELETE names the type of its body, without which Android refuses to send it', async () => {
  await api.subscriptionsApi.cancel(9, 'switched');

  expect(mockSent).toMatchObject([
    {
      method: 'DELETE',
      headers: { 'content-type': 'application/json' },
      body: { string: '{"end_reason":"switched"}' },
    },
  ]);
});
