import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';

import { queryKeys } from '@/api-client';
import { invalidateKeys } from '@/ui';

/** The copies of a child's record that forms fill from: the file's and the staff screens'. */
export function playerRecordKeys(playerId: number) {
  return [queryKeys.players.record(playerId), queryKeys.players.detail(playerId)];
}

/** What any change to a child's record makes stale. */
export function playerKeys(playerId: number) {
  return [
    ...playerRecordKeys(playerId),
    queryKeys.players.health(playerId),
    queryKeys.players.timeline(playerId),
    queryKeys.players.list(),
    queryKeys.players.mine(),
    queryKeys.admin.players(),
  ];
}

/** To call after any change to a child's record. */
export function useInvalidatePlayer() {
  const queryClient = useQueryClient();
  return useCallback(
    (playerId: number) => invalidateKeys(queryClient, playerKeys(playerId)),
    [queryClient],
  );
}

/** Of every write that changes attendance, which may also open or close the right to a make-up. */
export const invalidateAttendance = {
  invalidates: [queryKeys.sessions.list(), queryKeys.sessions.detail(), queryKeys.recovery.list()],
};

/** What shows a child's enrolments. Without a child, it covers them all. */
export function enrollmentKeys(playerId?: number) {
  return [
    queryKeys.sessions.list(),
    queryKeys.plans.list(),
    queryKeys.subscriptions.list(),
    queryKeys.payments.list(),
    queryKeys.enrollments.eligible(playerId),
    queryKeys.players.record(playerId),
  ];
}

/** To call when a child's enrolments may have changed. */
export function useInvalidateEnrollment() {
  const queryClient = useQueryClient();
  return useCallback(
    (playerId?: number) =>
      invalidateKeys(queryClient, [
        ...enrollmentKeys(playerId),
        // The club's fee and its fixed seats are subscriptions too, and must not be sold twice.
        queryKeys.club.membership(),
        queryKeys.club.reservations(),
      ]),
    [queryClient],
  );
}
