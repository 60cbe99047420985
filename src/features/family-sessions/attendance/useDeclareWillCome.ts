import { sessionAttendanceApi } from '@/api-client';
import { invalidateAttendance } from '@/queries/invalidation';
import { useAlertingMutation } from '@/ui';

export type ChildSession = { sessionId: number; playerId: number };

/** A change of mind may come from another screen, and is sent after what it corrects. */
export const DECLARATION = {
  subject: 'attendance declaration',
  rowOf: ({ sessionId, playerId }: ChildSession) => `${sessionId}/${playerId}`,
  busy: 'never',
  ...invalidateAttendance,
} as const;

/** "Vindrà". Given a list's `reload`, it is pending until that is done, whatever the answer. */
export function useDeclareWillCome(reload?: () => Promise<unknown>) {
  return useAlertingMutation({
    mutationFn: ({ sessionId, playerId }: ChildSession) =>
      sessionAttendanceApi.declareIntent(sessionId, { player_id: playerId, will_attend: true }),
    ...DECLARATION,
    errorAlert: { fallback: 'common.saveError' },
    onSuccess: reload,
    onError: reload,
  });
}
