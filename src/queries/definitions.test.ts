/*
 * Runs query definitions against a fake back end and checks what they send, what they return and
 * when they ask again. Before each test, `beforeEach` sets up a new back end and an empty cache. A
 * test registers its answers, fetches through the cache, then reads the request log or the result.
 */
import { QueryClient } from '@tanstack/react-query';

import { configureClient, queryKeys } from '@/api-client';
import { startBackEnd, type BackEnd } from '@test/backEnd';

import { adminActivityTypesQuery } from './activities';
import { unenrollCheckQuery } from './enrollments';
import { publicLeagueSeasonsQuery } from './league';
import { teamStaffQuery } from './leagueTeams';
import { adminPaymentsQuery } from './payments';
import { planSchedulesQuery } from './plans';
import { sessionQuery, sessionsQuery } from './sessions';

let backEnd: BackEnd;
let cache: QueryClient;

/**
 * Parameters appear in the log as text, so a child's id of 7 is expected as '7'.
 */
const sentQueries = () => backEnd.log.map(({ query }) => query);

beforeEach(() => {
  backEnd = startBackEnd();
  configureClient('https://api.example.com/api/v1', () => 'token', jest.fn(), jest.fn());
  // Nothing goes stale by itself here, so a repeated fetch is answered from the cache. A further
  // request proves a different key or an invalidation.
  cache = new QueryClient({
    defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } },
  });
});

test('siblings never share a session entry, and invalidating the session reaches both', async () => {
  backEnd.answer('GET', '/sessions/4', { data: { id: 4 } });
  const loadBoth = () =>
    Promise.all([7, 8].map((child) => cache.fetchQuery(sessionQuery(4, child))));

  await loadBoth();
  // Both entries are still fresh, so this round must leave the log at two requests.
  await loadBoth();
  expect(sentQueries()).toEqual([{ player_id: '7' }, { player_id: '8' }]);

  // Invalidation matches keys by prefix, and this one names the session without a child, so it
  // covers both entries.
  await cache.invalidateQueries({ queryKey: queryKeys.sessions.detail(4) });
  await loadBoth();
  // Two requests from the first round and two after the invalidation.
  expect(backEnd.log).toHaveLength(4);
});

test("a screen's own scope is not sent, while the server's scopes are", async () => {
  const week = { from: '2027-01-11', to: '2027-01-17' };
  backEnd.answer('GET', '/sessions', { data: [] });

  await cache.fetchQuery(sessionsQuery({ ...week, scope: 'coach-home' }));
  await cache.fetchQuery(sessionsQuery({ ...week, scope: 'coach' }));

  // The 'coach-home' scope is dropped before sending, while 'coach' is passed on.
  expect(sentQueries()).toEqual([week, { ...week, scope: 'coach' }]);
});

test("a team's current staff and its whole history are separate entries", async () => {
  backEnd.answer('GET', '/admin/teams/2/staff', { data: [] });

  await cache.fetchQuery(teamStaffQuery(2));
  // If the flag were missing from the key, this fetch would get the first answer back and send
  // nothing.
  await cache.fetchQuery(teamStaffQuery(2, true));

  expect(sentQueries()).toEqual([{}, { all: '1' }]);
});

test('a page of payments becomes an offset, and an empty search is not sent', async () => {
  backEnd.answer('GET', '/admin/payments', { data: [] });

  await cache.fetchQuery(adminPaymentsQuery(0, ''));
  await cache.fetchQuery(adminPaymentsQuery(2, 'Pau'));

  // Page 2 at 20 rows a page gives offset 40.
  expect(sentQueries()).toEqual([
    { limit: '20', offset: '0' },
    { limit: '20', offset: '40', search: 'Pau' },
  ]);
});

// Rows may come bare, wrapped in `data`, or not at all, which gives an empty list.
test.each([
  [[{ id: 1 }], [{ id: 1 }]],
  [{ data: [{ id: 1 }] }, [{ id: 1 }]],
  [{}, []],
])('a list answered as %j is cached as its rows', async (body, rows) => {
  backEnd.answer('GET', '/admin/activity-types', body);

  expect(await cache.fetchQuery(adminActivityTypesQuery())).toEqual(rows);
});

test("a plan's groups keep the academy's number beside them", async () => {
  const body = { data: [], meta: { academy_whatsapp: '600000000' } };
  backEnd.answer('GET', '/plans/5/schedules', body);

  // The body stays whole, with `meta`, where a list query would keep just the rows.
  expect(await cache.fetchQuery(planSchedulesQuery(5, 7))).toEqual(body);
});

test('the unenrolment check gives the first refusal in the order asked, or null', async () => {
  const checkOf = (scheduleId: number, check: object) =>
    backEnd.answer('GET', `/schedules/${scheduleId}/enrollments/7/unenroll-check`, { data: check });
  checkOf(1, { allowed: true });
  checkOf(2, { allowed: false, reason: 'school_managed' });
  // Without an `allowed` member the check still counts as a refusal, because only `true` passes.
  checkOf(3, { reason: 'subscription_still_billing' });

  expect(await cache.fetchQuery(unenrollCheckQuery(7, [1]))).toBeNull();
  // Groups 3 and 2 both refuse, but 3 was asked first, so its check is the result.
  expect(await cache.fetchQuery(unenrollCheckQuery(7, [1, 3, 2]))).toEqual({
    reason: 'subscription_still_billing',
  });
});

test('only a 404 counts as having no public seasons', async () => {
  backEnd.fail('GET', '/public/league/seasons', 500);
  await expect(cache.fetchQuery(publicLeagueSeasonsQuery())).rejects.toThrow('500');

  // The failed fetch left no data behind, so the next one sends a request again.
  backEnd.fail('GET', '/public/league/seasons', 404);
  expect(await cache.fetchQuery(publicLeagueSeasonsQuery())).toEqual([]);
});
