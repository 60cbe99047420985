import type { Session } from '@/api-client';
import { addDaysISO } from '@/lib/dates';
import { counted } from '@/lib/text';

export const DAYS_AHEAD = 30;

/** "9 sessions en 30 dies · 2 aquesta setmana", the week being today and the six days after it. */
export function workloadLine(coming: readonly Session[], today: string): string {
  const weekEnd = addDaysISO(today, 7);
  const thisWeek = coming.filter((session) => session.session_date < weekEnd).length;
  const total = counted(coming.length, 'sessió', 'sessions');
  return `${total} en ${DAYS_AHEAD} dies · ${thisWeek} aquesta setmana`;
}

export function playersLine(session: Session): string {
  return `${session.players_count ?? session.attendance?.length ?? 0} jugadors`;
}
