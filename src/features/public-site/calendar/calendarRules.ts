import type { PublicCalendarFilters, PublicSession } from '@/api-client';
import { groupBy } from '@/lib/collections';
import { addDays, nowLocal, toLocalISO, todayLocalISO, weekdayOf } from '@/lib/dates';
import { type CalendarDot, T } from '@/ui';

export type CalendarView = 'month' | 'week' | 'list';

export type SessionFilters = {
  birthYear: string;
  venueId: number | null;
  /** In the order in which they were chosen. */
  weekdays: readonly number[];
};

const MONTHS_IN_LIST = 3;

function periodOf(view: CalendarView, anchor: Date): [first: Date, last: Date] {
  if (view === 'week') {
    const monday = addDays(anchor, 1 - weekdayOf(anchor));
    return [monday, addDays(monday, 6)];
  }
  if (view === 'month') {
    const [year, month] = [anchor.getFullYear(), anchor.getMonth()];
    return [new Date(year, month, 1), new Date(year, month + 1, 0)];
  }
  const now = nowLocal();
  return [now, new Date(now.getFullYear(), now.getMonth() + MONTHS_IN_LIST, now.getDate())];
}

/** Visitors see no past session, so a range never starts before today. */
export function rangeFor(view: CalendarView, anchor: Date): { from: string; to: string } {
  const [first, last] = periodOf(view, anchor);
  const today = todayLocalISO();
  const from = toLocalISO(first);
  return { from: from < today ? today : from, to: toLocalISO(last) };
}

/** Only the filters in force. A year counts once all its four digits are there. */
export function filterParams(filters: SessionFilters): PublicCalendarFilters {
  const year = /^\d{4}$/.test(filters.birthYear) ? Number(filters.birthYear) : 0;
  return {
    ...(year > 0 && { birth_year: year }),
    ...(filters.venueId !== null && { location_id: filters.venueId }),
    ...(filters.weekdays.length > 0 && { days: filters.weekdays }),
  };
}

export function sessionsQueEsVeuen(
  sessions: readonly PublicSession[],
  view: CalendarView,
  selectedDay: string,
): PublicSession[] {
  return sessions.filter((session) => view === 'list' || session.session_date === selectedDay);
}

export function dayMarks(sessions: readonly PublicSession[]): Map<string, CalendarDot[]> {
  const dated = sessions.filter((session) => session.session_date);
  return new Map(
    Array.from(
      groupBy(dated, (session) => session.session_date),
      ([date, ofDay]) => [date, ofDay.map(({ id }) => ({ id: Number(id), statusColor: T.teal }))],
    ),
  );
}

/** The day to open on when this month has nothing left; null to stay where the calendar is. */
export function dayToJumpTo(upcoming: readonly PublicSession[]): string | null {
  const thisMonth = todayLocalISO().slice(0, 7);
  if (upcoming.some((session) => session.session_date?.startsWith(thisMonth))) return null;
  return upcoming[0]?.session_date ?? null;
}
