import type { QueryClient } from '@tanstack/react-query';

import { queryKeys } from '@/api-client';
import { invalidateKeys } from '@/ui';

/** A change of attendance may also open or close the right to a make-up. */
export const ATTENDANCE_KEYS = [
  queryKeys.sessions.list(),
  queryKeys.sessions.detail(),
  queryKeys.recovery.list(),
];

/** To call after any change of attendance. */
export function invalidateAttendance(queryClient: QueryClient): void {
  invalidateKeys(queryClient, ATTENDANCE_KEYS);
}
