import type { QueryClient } from '@tanstack/react-query';

import { queryKeys } from '@/api-client';
import { invalidateKeys } from '@/queries/invalidation';

/** To call after any change of attendance, which may also open or close the right to a make-up. */
export function invalidateAttendance(queryClient: QueryClient): void {
  invalidateKeys(queryClient, [
    queryKeys.sessions.list(),
    queryKeys.sessions.detail(),
    queryKeys.recovery.list(),
  ]);
}
