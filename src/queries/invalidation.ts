import { useQueryClient, type QueryClient, type QueryKey } from '@tanstack/react-query';
import { useCallback } from 'react';

import { queryKeys } from '@/api-client';

/** Marks stale every entry that one of the keys begins, and refetches those on screen. */
export function invalidateKeys(queryClient: QueryClient, keys: readonly QueryKey[]): void {
  for (const queryKey of keys) void queryClient.invalidateQueries({ queryKey });
}

/** To call after any change to a child's record. */
export function useInvalidatePlayer() {
  const queryClient = useQueryClient();
  return useCallback(
    (playerId: number) =>
      invalidateKeys(queryClient, [
        queryKeys.players.record(playerId),
        queryKeys.players.health(playerId),
        queryKeys.players.timeline(playerId),
        queryKeys.players.list(),
        queryKeys.players.mine(),
        queryKeys.admin.players(),
      ]),
    [queryClient],
  );
}

/** To call when a child's enrolments may have changed. Without a child, it covers them all. */
export function useInvalidateEnrollment() {
  const queryClient = useQueryClient();
  return useCallback(
    (playerId?: number) =>
      invalidateKeys(queryClient, [
        queryKeys.sessions.list(),
        queryKeys.plans.list(),
        queryKeys.subscriptions.list(),
        queryKeys.payments.list(),
        queryKeys.enrollments.eligible(playerId),
        queryKeys.players.record(playerId),
      ]),
    [queryClient],
  );
}
