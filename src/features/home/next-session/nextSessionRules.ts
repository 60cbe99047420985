import type { Session } from '@/api-client';
import { compareText } from '@/lib/collections';
import { parseDate } from '@/lib/dates';
import { longDate } from '@/lib/intl';
import { capitalize } from '@/lib/text';

const MINUTE_MS = 60_000;

export function takesPlace({ status }: Session): boolean {
  return status !== 'cancelled' && status !== 'holiday';
}

/** The sessions from `today` on, earliest first. Today's stay all day, also once they are over. */
export function comingSessions(sessions: readonly Session[], today: string): Session[] {
  const start = (session: Session) => `${session.session_date} ${session.start_time ?? ''}`;
  return sessions
    .filter((session) => session.session_date >= today)
    .sort((a, b) => compareText(start(a), start(b)));
}

/** Milliseconds from `now` to the minute at which a session starts; NaN when it is unreadable. */
export function msUntilStart(date: string, startTime: string, now: Date): number {
  const [hours = 0, minutes = 0] = startTime.split(':').map(Number);
  return (parseDate(date)?.setHours(hours, minutes) ?? NaN) - now.getTime();
}

export function hoursAndMinutes(ms: number): { hours: number; minutes: number } {
  const minutes = Math.floor(ms / MINUTE_MS);
  return { hours: Math.floor(minutes / 60), minutes: minutes % 60 };
}

/** "Dijous, 5 de març" */
export function formatHumanDate(date: string | null | undefined): string {
  if (!date) return '—';
  const day = parseDate(date);
  return day ? capitalize(longDate(day)) : date;
}
