/*
 * Checks which cache entries the two invalidation hooks mark as stale. For each test, `staleAfter`
 * fills a new client with the sample keys, calls the function the hook returns and lists the keys
 * that were invalidated.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';

import { useInvalidateEnrollment, useInvalidatePlayer } from './invalidation';

/**
 * The sample includes near misses: the id 5 as a number and as text, a sibling 6, and lists whose
 * second part is not a child's id.
 */
const CACHED = [
  ['player', 5],
  ['player', '5'],
  ['player', 6],
  ['player-detail', 5],
  ['player-health', 5],
  ['player-timeline', 6],
  ['players', 12],
  ['admin-players', 'pau'],
  ['sessions-list', { player_id: 5 }],
  ['plans-list', 5],
  ['enrollments-eligible', 6],
];

async function staleAfter<Args extends unknown[]>(
  useChange: () => (...args: Args) => void,
  ...args: Args
) {
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  for (const key of CACHED) client.setQueryData(key, 'cached');
  const { result } = await renderHook(useChange, {
    wrapper: ({ children }) => (
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    ),
  });
  result.current(...args);
  // Filtering keeps the order of `CACHED`, so the expected lists must follow it.
  return CACHED.filter((key) => client.getQueryState(key)?.isInvalidated);
}

test('a change to a child reaches that child and every list, but no sibling', async () => {
  // The key with '5' as text is left alone, because keys are compared by type as well as by value.
  expect(await staleAfter(useInvalidatePlayer, 5)).toEqual([
    ['player', 5],
    ['player-detail', 5],
    ['player-health', 5],
    ['players', 12],
    ['admin-players', 'pau'],
  ]);
});

test('a change of enrolment reaches every child, with their sessions and offers', async () => {
  expect(await staleAfter(useInvalidateEnrollment)).toEqual([
    ['player', 5],
    ['player', '5'],
    ['player', 6],
    ['sessions-list', { player_id: 5 }],
    ['plans-list', 5],
    ['enrollments-eligible', 6],
  ]);
});

test("a change of one child's enrolment leaves the siblings' records and offers alone", async () => {
  // Compared with the call without an id, the entries for '5' as text and for child 6 drop out.
  expect(await staleAfter(useInvalidateEnrollment, 5)).toEqual([
    ['player', 5],
    ['sessions-list', { player_id: 5 }],
    ['plans-list', 5],
  ]);
});
