import type { DateRange, Session } from '@/api-client';
import { compareText, groupBy } from '@/lib/collections';

import type { HolidayCalendar, LiveActivity } from './holidayCalendar';

/** Stands for a holiday in a list of sessions. */
export type HolidayRow = { __festiu: true; session_date: string; nom: string | null };

type Dated = { session_date?: string | null };
type MaybeHoliday = Pick<Session, 'status' | 'holiday_name'>;

function holidayRow(date: string, name: string | null | undefined): HolidayRow {
  return { __festiu: true, session_date: date, nom: name ?? null };
}

/** A session that is not held because it falls on a holiday. */
export function isHolidaySession(session: MaybeHoliday): boolean {
  return session.status === 'holiday';
}

export function esFilaFestiva(value: unknown): value is HolidayRow {
  return typeof value === 'object' && value !== null && Reflect.get(value, '__festiu') === true;
}

export function perDies<Row extends Dated>(rows: readonly Row[]): Record<string, Row[]> {
  const dated = rows.filter((row) => row.session_date);
  return Object.fromEntries(groupBy(dated, (row) => row.session_date ?? ''));
}

export function teAlgunaSessioFestiva(rows?: readonly MaybeHoliday[] | null): boolean {
  return (rows ?? []).some(isHolidaySession);
}

export function nomDelFestiu(rows?: readonly MaybeHoliday[] | null): string | null {
  return rows?.find((row) => isHolidaySession(row) && row.holiday_name)?.holiday_name ?? null;
}

/** Folds each day's holiday sessions into one holiday row, where the first of them stood. */
export function collapsaFestius<Row extends Dated & MaybeHoliday>(
  rows: readonly Row[],
): (Row | HolidayRow)[] {
  const folded = new Set<string>();
  return rows.flatMap<Row | HolidayRow>((row) => {
    if (!isHolidaySession(row)) return [row];
    if (!row.session_date || folded.has(row.session_date)) return [];
    folded.add(row.session_date);
    return [holidayRow(row.session_date, row.holiday_name)];
  });
}

/** Adds the calendar's holidays that no row stands for yet. A holiday leads its day in either order. */
export function fusionaFestiusDelCalendari<Row extends Dated>(
  rows: readonly (Row | HolidayRow)[],
  diesFestius: HolidayCalendar['diesFestius'],
  nomsFestius: HolidayCalendar['nomsFestius'],
  { from, to, ordre }: DateRange & { ordre: 'asc' | 'desc' },
): (Row | HolidayRow)[] {
  const calendarRow = (date: string) => holidayRow(date, nomsFestius.get(date));
  const named = rows.map((row) =>
    esFilaFestiva(row) && row.nom === null ? calendarRow(row.session_date) : row,
  );
  const covered = new Set(rows.filter(esFilaFestiva).map((row) => row.session_date));
  const missing = [...diesFestius].filter(
    (date) => date >= from && date <= to && !covered.has(date),
  );

  const direction = ordre === 'asc' ? 1 : -1;
  return [...named, ...missing.map(calendarRow)].sort(
    (a, b) =>
      direction * compareText(a.session_date ?? '', b.session_date ?? '') ||
      Number(esFilaFestiva(b)) - Number(esFilaFestiva(a)),
  );
}

/** The live activities of a holiday that none of that day's ordinary sessions already shows. */
export function activitatsVivesSenseSessio(
  festiusAmbActivitat: HolidayCalendar['festiusAmbActivitat'],
  date: string,
  sessions: readonly Pick<Session, 'activity'>[],
): LiveActivity[] {
  const isShown = ({ id, name }: LiveActivity) =>
    sessions.some(
      ({ activity }) => (id !== null && activity?.id === id) || activity?.name === name,
    );
  return (festiusAmbActivitat.get(date) ?? []).filter((live) => !isShown(live));
}
