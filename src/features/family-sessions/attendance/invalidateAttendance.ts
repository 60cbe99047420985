import { queryKeys } from '@/api-client';

/** What any change of attendance makes stale. It may also open or close the right to a make-up. */
export const ATTENDANCE_KEYS = [
  queryKeys.sessions.list(),
  queryKeys.sessions.detail(),
  queryKeys.recovery.list(),
];
