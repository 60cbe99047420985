import type { Session } from '@/api-client';
import { compareText, groupBy } from '@/lib/collections';

export type SessionDay = { date: string; sessions: Session[] };

/**
 * The sessions of each day, earliest day first and in the server's order within a day. Each of
 * `alsoOn` has its day even without a session.
 */
export function sessionsByDay(
  sessions: readonly Session[],
  alsoOn: readonly string[] = [],
): SessionDay[] {
  const byDate = groupBy(sessions, (session) => session.session_date ?? '');
  return [...new Set([...byDate.keys(), ...alsoOn])]
    .sort(compareText)
    .map((date) => ({ date, sessions: byDate.get(date) ?? [] }));
}
