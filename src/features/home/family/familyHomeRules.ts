import type { Session } from '@/api-client';
import { t } from '@/i18n';
import { monthKey, parseDate, toLocalISO } from '@/lib/dates';

import { hoursAndMinutes, msUntilStart } from '../next-session/nextSessionRules';

const DAY_MS = 86_400_000;

/** How far off a session is: in days or weeks, and to the minute on the day itself. */
export function formatCountdown(
  date: string | null | undefined,
  startTime: string | null | undefined,
  now: Date,
): string {
  const day = parseDate(date);
  if (!day) return '';

  // Rounded, since the day on which the clocks change is not 24 hours long.
  const days = Math.round((day.getTime() - new Date(now).setHours(0, 0, 0, 0)) / DAY_MS);
  if (days >= 14) return t('home.countdown.inWeeks', { count: Math.round(days / 7) });
  if (days >= 7) return t('home.countdown.nextWeek');
  if (days >= 2) return t('home.countdown.inDays', { count: days });
  if (days === 1) return t('home.countdown.tomorrow');

  const wait = startTime ? msUntilStart(toLocalISO(now), startTime, now) : 0;
  return wait > 0 ? countdownToday(wait) : t('home.countdown.today');
}

function countdownToday(ms: number): string {
  const { hours, minutes } = hoursAndMinutes(ms);
  return hours > 0
    ? t('home.countdown.todayInHours', { hours, minutes })
    : t('home.countdown.todayInMinutes', { minutes });
}

function countWithStatus(sessions: readonly Session[], status: string): number {
  return sessions.filter((session) => session.my_attendance?.status?.name === status).length;
}

/** The attendance at the recent sessions, and how many are still to come in today's month. */
export function monthFigures(
  recent: readonly Session[],
  upcoming: readonly Session[],
  today: string,
) {
  return {
    present: countWithStatus(recent, 'present'),
    absent: countWithStatus(recent, 'absent'),
    justified: countWithStatus(recent, 'justified'),
    upcoming: upcoming.filter((session) => session.session_date.startsWith(monthKey(today))).length,
  };
}

/** The line under the make-ups shortcut. */
export function countRecoveries(recent: readonly Session[]): string {
  const count = countWithStatus(recent, 'absent');
  return count > 0 ? t('home.recentAbsences', { count }) : t('home.seeYours');
}
