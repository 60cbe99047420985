import type { SessionAttendance } from '@/api-client';

export type Intent = 'will' | 'no_will';

/** What the family has said about a session; null while it has said nothing. */
export function declaredIntent(attendance: SessionAttendance | null | undefined): Intent | null {
  if (attendance?.intent_to_attend === true) return 'will';
  return attendance?.intent_to_attend === false ? 'no_will' : null;
}
