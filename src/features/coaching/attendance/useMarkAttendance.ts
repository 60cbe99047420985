import type { QueryKey } from '@tanstack/react-query';
import { useCallback } from 'react';

import { sessionAttendanceApi, type AttendanceMark } from '@/api-client';
import { useAlertingMutation } from '@/ui';

/**
 * Marks one child. A mark waits only for an earlier one of the same child: a coach goes down the list
 * faster than the network answers.
 */
export function useMarkAttendance(
  sessionId: number,
  shownIn: readonly QueryKey[],
  rowIds: readonly unknown[],
) {
  const { mutate } = useAlertingMutation({
    mutationFn: (mark: AttendanceMark) => sessionAttendanceApi.bulkMark(sessionId, [mark]),
    subject: `attendance of session ${sessionId}`,
    rowOf: ({ player_id }) => player_id,
    busy: 'never',
    rowIds,
    invalidates: shownIn,
  });

  return useCallback(
    (statusName: string, playerId: number) =>
      mutate({ player_id: playerId, status_name: statusName }),
    [mutate],
  );
}
