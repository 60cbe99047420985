/*
 * Tests the client against a fake back end: token refresh, failures, the server's clock, secrecy
 * of tokens and the building of URLs. The variable session plays the session store: the client
 * reads its tokens through getters, replaces it after a refresh and clears it when the refresh
 * fails. Each test starts with a new back end and a signed-in family, and most then break
 * something before sending requests together.
 */
import { inspect } from 'node:util';

import { json, startBackEnd, type BackEnd } from '@test/backEnd';

import { apiClient, configureClient, getApiUrl, getMediaUrl, nowMs, type AuthToken } from '..';
import { postMultipart } from './multipart';

const BASE_URL = 'https://academy.example.com/api/v1';

let backEnd: BackEnd;
let session: AuthToken | null;

/** As the session store does, every new session configures the client again. */
function setSession(next: AuthToken) {
  session = next;
  configureClient(
    BASE_URL,
    () => session?.access_token ?? null,
    setSession,
    () => (session = null),
    () => session?.refresh_token ?? null,
  );
}

function askTogether(count: number) {
  // allSettled keeps every outcome, so failures can be counted too. The parameter n tells the
  // requests apart in the back end's log.
  return Promise.allSettled(
    Array.from({ length: count }, (_, n) => apiClient.get('/me', { params: { n } })),
  );
}

const refreshes = () => backEnd.requests('POST', '/auth/refresh');

beforeEach(() => {
  backEnd = startBackEnd();
  setSession(backEnd.server.signIn('family'));
});

// Undoes the spy on Date.now, which would otherwise freeze the clock for later tests.
afterEach(() => jest.restoreAllMocks());

describe('an expired token', () => {
  // Outer hooks run first, so the sign-in has already issued the tokens that expire here.
  beforeEach(() => backEnd.server.expireAccessTokens());

  test('is refreshed once for 50 requests, and all of them succeed', async () => {
    // Read before the requests, because the refresh replaces the session.
    const refreshToken = session?.refresh_token;

    const outcomes = await askTogether(50);

    expect(outcomes.map(({ status }) => status)).toEqual(Array(50).fill('fulfilled'));
    expect(refreshes().map(({ body }) => body)).toEqual([{ refresh_token: refreshToken }]);
    expect(refreshes()[0]?.headers.has('Authorization')).toBe(false);
  });

  test('resends the waiting requests in order, then the one that began the refresh', async () => {
    await askTogether(3);

    const order = backEnd.requests('GET', '/me').map(({ query }) => query.n);
    // All three go out and get a 401. Request 0 begins the refresh while 1 and 2 queue; then the
    // queue is resent, and 0 follows.
    expect(order).toEqual(['0', '1', '2', '1', '2', '0']);
  });

  test.each([
    ['is refused', () => backEnd.server.revokeRefreshTokens()],
    ['loses the connection', () => backEnd.drop('POST', '/auth/refresh')],
  ])('fails all 50 requests and ends the session when the refresh %s', async (_, breakRefresh) => {
    breakRefresh();

    const outcomes = await askTogether(50);

    expect(outcomes.map(({ status }) => status)).toEqual(Array(50).fill('rejected'));
    expect(refreshes()).toHaveLength(1);
    expect(session).toBeNull();
  });

  test('ends the session without asking when there is no refresh token', async () => {
    if (session) session.refresh_token = '';

    await expect(apiClient.get('/me')).rejects.toThrow('No refresh token available');
    expect(refreshes()).toEqual([]);
    expect(session).toBeNull();
  });

  test('does not cost an upload its form', async () => {
    // Refusing only the old token makes the first upload fail and the resent one succeed.
    const stale = `Bearer ${session?.access_token}`;
    backEnd.intercept('POST', '/upload', async ({ headers }) =>
      json({}, headers.get('Authorization') === stale ? 401 : 200),
    );
    const form = new FormData();
    form.append('photo', new File(['x'], 'pau.png', { type: 'image/png' }));

    await postMultipart('/upload', form);

    const parts = { photo: { name: 'pau.png', type: 'image/png' } };
    // The same parts twice show that the form could be read again for the second sending.
    expect(backEnd.sent('POST', '/upload')).toEqual([parts, parts]);
  });
});

test('a 401 that survives the refresh fails each request instead of looping or hanging', async () => {
  // The refresh itself works, but each resend gets a 401 again. The request that began a refresh
  // then fails for good, while one that waited may begin another. Every round thus settles at
  // least one request, and the three come to an end.
  backEnd.fail('GET', '/me', 401);

  const outcomes = await askTogether(3);

  const refused = { status: 'rejected', reason: { response: { status: 401 } } };
  expect(outcomes).toMatchObject([refused, refused, refused]);
  expect(session).not.toBeNull();
});

test.each([403, 500])('a %i starts no refresh, yet sets the clock', async (status) => {
  // Days past the end of January roll over: 403 gives 7 February 2032 and 500 gives 14 May 2032.
  // As the two cases force different times, a clock left over from one cannot satisfy the other.
  const forced = Date.UTC(2031, 0, status);
  const headers = { 'x-tavmir-now': new Date(forced).toISOString() };
  backEnd.intercept('GET', '/me', async () => new Response('', { status, headers }));

  await expect(apiClient.get('/me')).rejects.toMatchObject({ response: { status } });

  expect(refreshes()).toEqual([]);
  // The difference is in hours, and one decimal of precision allows less than 0.05, or three
  // minutes.
  expect((nowMs() - forced) / 3_600_000).toBeCloseTo(0, 1);
});

test.each([
  [59_000, 'ERR_NETWORK'],
  [60_000, 'ECONNABORTED'],
])('a connection that ends unanswered after %i ms fails with %s', async (waitMs, code) => {
  // Time stands at 0 until the back end is asked, then jumps to the wait under test. Nothing
  // really waits, and the same rejection must be told apart by elapsed time alone.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(0);
  backEnd.intercept('GET', '/me', () => {
    clock.mockReturnValue(waitMs);
    return Promise.reject(new TypeError('Failed to fetch'));
  });

  await expect(apiClient.get('/me')).rejects.toMatchObject({ code, response: undefined });
});

test.each([
  ['an answer', () => {}],
  ['a refusal', () => backEnd.fail('GET', '/me', 500)],
  ['a lost connection', () => backEnd.drop('GET', '/me')],
  [
    'a refused refresh',
    () => {
      backEnd.server.expireAccessTokens();
      backEnd.server.revokeRefreshTokens();
    },
  ],
])('%s holds no token that a log could print', async (_, arrange) => {
  // Copied before the arrangement, since a refused refresh sets the session to null.
  const tokens = [session?.access_token, session?.refresh_token];
  arrange();

  // Unlimited depth and hidden properties make the search cover the errors' nested and
  // non-enumerable fields as well.
  const printed = inspect(await askTogether(1), { depth: null, showHidden: true });

  for (const token of tokens) expect(printed).not.toContain(token);
});

test('a visitor sends no bearer token, and a DELETE carries its body', async () => {
  // The client's getters read this variable at each call, so it need not be configured again.
  session = null;
  backEnd.answer('DELETE', '/seat', {});

  await apiClient.delete('/seat', { data: { player_id: 7 } });

  expect(backEnd.sent('DELETE', '/seat')).toEqual([{ player_id: 7 }]);
  expect(backEnd.log[0]?.headers.has('Authorization')).toBe(false);
});

// Both forms of the base URL must give the same results. A media path brings its own '/api/v1', so
// that part must not appear twice, while a full URL passes unchanged.
test.each([BASE_URL, `${BASE_URL}/`])('absolute URLs are built from %s', (baseUrl) => {
  configureClient(baseUrl, () => null, jest.fn(), jest.fn());

  expect(getApiUrl('/export.xlsx')).toBe(`${BASE_URL}/export.xlsx`);
  expect(getMediaUrl('/api/v1/assets/4/file')).toBe(`${BASE_URL}/assets/4/file`);
  expect(getMediaUrl('https://example.com/a.png')).toBe('https://example.com/a.png');
  expect(getMediaUrl('')).toBeNull();
});
