/*
 * Tests the shared query and mutation policy on fake timers, without drawing anything. A
 * `QueryObserver` stands for an open screen, and closing it for leaving that screen. The times in
 * each test add up the retries inside one load and the pause of six seconds before the next.
 */
import { MutationObserver, onlineManager, QueryObserver } from '@tanstack/react-query';

import { useConfirmacioParticipacio } from '@/store/participation.store';

import { creaQueryClient } from './queryClient';

/**
 * The waits before the three retries double from one second. A load that keeps failing thus calls
 * its function four times and gives up after 7 seconds.
 */
const RETRIES_MS = 1000 + 2000 + 4000;

/**
 * Has the shape of an HTTP client's error, with the status and the body under `response`.
 */
function refusal(status: number, error?: object) {
  return Object.assign(new Error('refused'), { response: { status, data: { error } } });
}

/** A screen that shows a query whose loads all fail. */
function openScreen(error: Error, initialData?: string) {
  const reporta = jest.fn();
  const queryFn = jest.fn<Promise<string>, []>().mockRejectedValue(error);
  const client = creaQueryClient({ reporta });
  const observer = new QueryObserver(client, {
    queryKey: ['payments', 1],
    queryFn,
    initialData,
    staleTime: 0,
  });
  return { reporta, queryFn, observer, close: observer.subscribe(() => {}) };
}

beforeEach(() => jest.useFakeTimers());
// The online state is global to the library, so a test that goes offline would affect the next.
afterEach(() => onlineManager.setOnline(true));

test('a load that keeps failing is retried, reported and loaded again while its screen is open', async () => {
  // Offline on purpose: with the library's default network mode the load would pause here and
  // never fail.
  onlineManager.setOnline(false);
  const { reporta, queryFn, close } = openScreen(
    Object.assign(new Error('timeout'), { code: 'ECONNABORTED' }),
  );

  // At 6999 ms the calls of 0, 1000 and 3000 ms have been made; the fourth falls exactly on 7000.
  await jest.advanceTimersByTimeAsync(RETRIES_MS - 1);
  expect(queryFn).toHaveBeenCalledTimes(3);
  await jest.advanceTimersByTimeAsync(1);
  expect(reporta.mock.calls).toEqual([
    [{ queryKey: '["payments",1]', status: null, code: 'ECONNABORTED' }],
  ]);

  // The next load starts at 13 seconds and gives up at 20, which makes eight calls and a second
  // report.
  await jest.advanceTimersByTimeAsync(6000 + RETRIES_MS);
  expect(queryFn).toHaveBeenCalledTimes(8);
  expect(reporta).toHaveBeenCalledTimes(2);

  // The timer for a third load is already running. It finds the query without observers and does
  // nothing.
  close();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(queryFn).toHaveBeenCalledTimes(8);
});

test('the failure stays on screen, with no spinner, until a later load brings the data', async () => {
  const error = refusal(503);
  const { queryFn, observer } = openScreen(error);
  // At 13.5 seconds the background load has failed once and waits for its retry at 14. It is
  // fetching, yet the old error still stands.
  await jest.advanceTimersByTimeAsync(RETRIES_MS + 6500);
  expect(observer.getCurrentResult()).toMatchObject({ isFetching: true, isPending: false, error });

  queryFn.mockResolvedValue('paid');
  await jest.advanceTimersByTimeAsync(1000);
  expect(observer.getCurrentResult()).toMatchObject({ data: 'paid', error: null });
});

// The last column counts calls: a terminal error is not retried, while the other two use up their
// three retries before the failure handler ignores them.
test.each([
  ['a terminal refusal', refusal(404), undefined, 1],
  ['a failed refetch of data already shown', refusal(500), 'shown', 4],
  ['a cancelled load', Object.assign(new Error(), { code: 'ERR_CANCELED' }), undefined, 4],
])('%s is neither reported nor loaded again', async (_, error, initialData, loads) => {
  const { reporta, queryFn } = openScreen(error, initialData);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(queryFn).toHaveBeenCalledTimes(loads);
  expect(reporta).not.toHaveBeenCalled();
});

test('data of more than five minutes ago is loaded until it is new', async () => {
  const { queryFn, observer } = openScreen(refusal(500), 'old');
  // The age limit is exclusive, so at exactly 300,000 ms the data no longer counts as held, and
  // the failed refetch earns a later load.
  await jest.advanceTimersByTimeAsync(300_000);
  void observer.refetch();
  await jest.advanceTimersByTimeAsync(RETRIES_MS + 1000);
  queryFn.mockResolvedValue('new');
  await jest.advanceTimersByTimeAsync(6000);
  expect(observer.getCurrentResult().data).toBe('new');
});

test('two failures in a row leave one later load', async () => {
  const { reporta, queryFn, observer } = openScreen(refusal(503));
  // The load under way keeps its own retries; this setting applies from the refetch on, which
  // fails at its first call.
  observer.setOptions({ ...observer.options, retry: false });
  await jest.advanceTimersByTimeAsync(RETRIES_MS + 1000);
  await observer.refetch();
  expect(reporta).toHaveBeenCalledTimes(2);

  // Clears the count of calls but keeps the rejection. The first failure, at 7 seconds, set the
  // timer for 13, and the second, at 8, did not add another.
  queryFn.mockClear();
  await jest.advanceTimersByTimeAsync(6500);
  expect(queryFn).toHaveBeenCalledTimes(1);
});

test.each([
  [{ reason: 'participation_consent_missing', player_id: 12, message: 'Cal' }, 12, 'Cal'],
  [{ reason: 'participation_consent_missing' }, null, null],
  [{ reason: 'group_full', player_id: 12 }, null, null],
])('a change refused with %j asks about child %s', async (error, playerId, missatge) => {
  // The store is shared between the rows, so a child left by the row before would hide a missing
  // request.
  useConfirmacioParticipacio.getState().tanca();
  const change = new MutationObserver(creaQueryClient(), {
    mutationFn: () => Promise.reject(refusal(409, error)),
  });
  await expect(change.mutate()).rejects.toThrow('refused');
  expect(useConfirmacioParticipacio.getState()).toMatchObject({ playerId, missatge });
});
