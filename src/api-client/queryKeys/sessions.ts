/*
 * Names the cache entries for sessions, enrollments, recoveries and holidays.
 */
import { keyFamily, type KeyFilters } from './keyFamily';

export const sessions = {
  list: keyFamily<[filters: KeyFilters]>('sessions-list'),
  /** Pass the child whenever the request does: `my_attendance` differs between siblings. */
  detail: keyFamily<[sessionId: number, playerId: number]>('sessions'),
  justificationTypes: keyFamily<[sessionId: number]>('sessions-justification-types'),
};

const unenrollCheck = keyFamily<[playerId: number, scheduleIds: string]>(
  'enrollments-unenroll-check',
);

export const enrollments = {
  eligible: keyFamily<[playerId: number]>('enrollments-eligible'),
  // The ids are joined into one text in the order given, so [3, 7] gives '3,7' and [7, 3] another
  // entry. Without a list the element is dropped, which leaves the prefix for that child.
  unenrollCheck: (playerId?: number, scheduleIds?: readonly number[]) =>
    unenrollCheck(playerId, scheduleIds?.join(',')),
};

export const recovery = {
  list: keyFamily('recovery-list'),
  // Shares the family of `list`, so `list()` refreshes it too; `detail` stands apart.
  recoverable: () => ['recovery-list', 'recoverable'] as const,
  detail: keyFamily<[requestId: number]>('recovery'),
};

export const holidays = {
  range: keyFamily<[from: string, to: string]>('holidays'),
};
