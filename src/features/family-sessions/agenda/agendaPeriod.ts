import { compareText } from '@/lib/collections';
import { addDays, addDaysISO, toLocalISO, weekdayOf } from '@/lib/dates';
import { T, type CalendarDot } from '@/ui';

import { isHolidaySession, perDies, teAlgunaSessioFestiva } from '../holidays/holidayRows';
import { nomesComAEntrenador, nomesDelClub, type AgendaSession } from './agendaMerge';

export type AgendaView = 'month' | 'week';

/** A session, or without one the card of that date's holiday. */
export type PeriodRow = {
  key: string;
  date: string;
  session: AgendaSession | null;
  /** The first row of its date, which carries the day's header. */
  opensDay: boolean;
};

/** A month loads the six whole weeks of its grid. */
const WINDOW_DAYS = { month: 42, week: 7 };

export function startOfWindow(anchor: Date, view: AgendaView): string {
  const day = view === 'month' ? new Date(anchor.getFullYear(), anchor.getMonth(), 1) : anchor;
  return toLocalISO(addDays(day, 1 - weekdayOf(day)));
}

export function endOfWindow(anchor: Date, view: AgendaView): string {
  return addDaysISO(startOfWindow(anchor, view), WINDOW_DAYS[view] - 1);
}

function dotOf(session: AgendaSession): CalendarDot {
  const { id, my_attendance, attendance } = session;
  if (nomesDelClub(session)) return { id, statusColor: T.sClub, delClub: true };
  if (nomesComAEntrenador(session)) return { id, statusColor: T.sEntreno };
  const statusColor = my_attendance?.status?.color ?? attendance?.[0]?.status?.color;
  return { id, statusColor: statusColor ?? T.sPendent };
}

function hasDot(session: AgendaSession): boolean {
  return !(nomesDelClub(session) && session.status === 'cancelled');
}

export type AgendaDays = ReturnType<typeof agendaDays>;

/** The agenda by date. A session that a holiday called off only marks its day as one. */
export function agendaDays(sessions: readonly AgendaSession[], diesFestius: ReadonlySet<string>) {
  const holidayDays = new Set(diesFestius);
  const sessionsByDay = new Map<string, AgendaSession[]>();
  const dotsByDay = new Map<string, CalendarDot[]>();

  for (const [date, ofDay] of Object.entries(perDies(sessions))) {
    if (teAlgunaSessioFestiva(ofDay)) holidayDays.add(date);
    const ordinary = ofDay.filter((session) => !isHolidaySession(session));
    sessionsByDay.set(date, ordinary);
    dotsByDay.set(date, ordinary.filter(hasDot).map(dotOf));
  }
  return { holidayDays, sessionsByDay, dotsByDay };
}

/** The list under the calendar. A month's leaves out the neighbouring days that its grid shows. */
export function periodRows(days: AgendaDays, anchor: Date, view: AgendaView): PeriodRow[] {
  const month = toLocalISO(anchor).slice(0, 'YYYY-MM-'.length);
  const [from, to] = [startOfWindow(anchor, view), endOfWindow(anchor, view)];
  const isInPeriod = ({ date }: { date: string }) =>
    view === 'month' ? date.startsWith(month) : date >= from && date <= to;

  const sessions = [...days.sessionsByDay].flatMap(([date, ofDay]) =>
    ofDay.map((session) => ({ key: String(session.id), date, session })),
  );
  const holidays = [...days.holidayDays].map((date) => ({
    key: `festiu-${date}`,
    date,
    session: null,
  }));
  const moment = (row: Omit<PeriodRow, 'opensDay'>) =>
    `${row.date} ${row.session?.start_time ?? ''}`;

  return [...sessions, ...holidays]
    .filter(isInPeriod)
    .sort((a, b) => compareText(moment(a), moment(b)))
    .map((row, position, rows) => ({ ...row, opensDay: rows[position - 1]?.date !== row.date }));
}
