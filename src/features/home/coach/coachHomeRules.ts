/*
 * Words a session's number of players, taking `players_count` first, then the length of the
 * attendance list, then 0.
 */
import type { Session } from '@/api-client';

export function playersLine(session: Session): string {
  return `${session.players_count ?? session.attendance?.length ?? 0} jugadors`;
}
