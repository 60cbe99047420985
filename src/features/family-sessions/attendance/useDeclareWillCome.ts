import { useQueryClient } from '@tanstack/react-query';

import { sessionAttendanceApi } from '@/api-client';
import { useAlertingMutation } from '@/ui';

import { invalidateAttendance } from './invalidateAttendance';

export type ChildSession = { sessionId: number; playerId: number };

type Callbacks = { onError?: () => unknown; onSettled?: () => unknown };

/** "Vindrà". While it is pending, `variables` names the session. */
export function useDeclareWillCome({ onError, onSettled }: Callbacks = {}) {
  const queryClient = useQueryClient();

  return useAlertingMutation({
    mutationFn: ({ sessionId, playerId }: ChildSession) =>
      sessionAttendanceApi.declareIntent(sessionId, { player_id: playerId, will_attend: true }),
    errorAlert: { fallback: 'common.saveError' },
    onSuccess: () => invalidateAttendance(queryClient),
    onError,
    onSettled,
  });
}
