import type { Session } from '@/api-client';

import { addDaysISO } from './dates';
import { counted } from './text';

type Name = string | null | undefined;

/** How far ahead the staff's lists of sessions reach. */
export const STAFF_DAYS_AHEAD = 30;

/** The group's name, when it says something that the activity's does not. */
export function groupNameOf(scheduleName: Name, activityName: Name): string | null {
  return scheduleName && scheduleName !== activityName ? scheduleName : null;
}

/** "9 sessions en 30 dies · 2 aquesta setmana", the week being today and the six days after it. */
export function workloadLine(coming: readonly Session[], today: string): string {
  const weekEnd = addDaysISO(today, 7);
  const thisWeek = coming.filter((session) => session.session_date < weekEnd).length;
  const total = counted(coming.length, 'sessió', 'sessions');
  return `${total} en ${STAFF_DAYS_AHEAD} dies · ${thisWeek} aquesta setmana`;
}
