import { sessionAttendanceApi } from '@/api-client';
import { useAlertingMutation } from '@/ui';

import { ATTENDANCE_KEYS } from './invalidateAttendance';

export type ChildSession = { sessionId: number; playerId: number };

/** "Vindrà". Given a list's `reload`, it is pending until that is done, whatever the answer. */
export function useDeclareWillCome(reload?: () => Promise<unknown>) {
  return useAlertingMutation({
    mutationFn: ({ sessionId, playerId }: ChildSession) =>
      sessionAttendanceApi.declareIntent(sessionId, { player_id: playerId, will_attend: true }),
    invalidates: ATTENDANCE_KEYS,
    busy: 'untilAnswered',
    errorAlert: { fallback: 'common.saveError' },
    onSuccess: reload,
    onError: reload,
  });
}
