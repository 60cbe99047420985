import type { Session } from '@/api-client';
import { esMarcada } from '@/lib/attendanceMarks';
import { compareText } from '@/lib/collections';
import { formatTime, shortTime } from '@/lib/dates';
import { counted } from '@/lib/text';

import { hoursAndMinutes, msUntilStart, takesPlace } from '../next-session/nextSessionRules';

const MIDNIGHT = '00:00';

/** The first of today's sessions that has yet to start; once all have, the day's first. */
export function nextOfDay(sessions: readonly Session[], now: Date): Session | undefined {
  const time = formatTime(now.toISOString());
  const held = sessions
    .filter(takesPlace)
    .sort((a, b) => compareText(a.start_time ?? '', b.start_time ?? ''));
  return held.find((session) => shortTime(session.start_time ?? MIDNIGHT) >= time) ?? held[0];
}

/** Children are expected and nobody has begun to take their attendance. */
export function isUnmarked({ attendance }: Session): boolean {
  return Array.isArray(attendance) && attendance.length > 0 && !attendance.some(esMarcada);
}

/** "en 1 h 20 min"; null when the start cannot be read. */
export function formatRelative(
  date: string | null | undefined,
  startTime: string | null | undefined,
  now: Date,
): string | null {
  const wait = msUntilStart(date ?? '', startTime ?? MIDNIGHT, now);
  if (Number.isNaN(wait)) return null;
  if (wait < 0) return 'En curs / passada';

  const { hours, minutes } = hoursAndMinutes(wait);
  if (hours >= 24) return `en ${counted(Math.floor(hours / 24), 'dia', 'dies')}`;
  return hours > 0 ? `en ${hours} h ${minutes} min` : `en ${minutes} min`;
}
