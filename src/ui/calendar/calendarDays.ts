import { addDays, WEEKDAYS, weekdayOf } from '@/lib/dates';

const SHORT_MONTHS = [
  'Gen',
  'Feb',
  'Mar',
  'Abr',
  'Mai',
  'Jun',
  'Jul',
  'Ago',
  'Set',
  'Oct',
  'Nov',
  'Des',
];

/** Local midnight of the Monday on or before the date. */
export function mondayOf(date: Date): Date {
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() - weekdayOf(date) + 1);
}

export function firstOfMonth(date: Date, monthsLater = 0): Date {
  return new Date(date.getFullYear(), date.getMonth() + monthsLater, 1);
}

export function weekFrom(monday: Date): Date[] {
  return WEEKDAYS.map((weekday) => addDays(monday, weekday - 1));
}

/** Always six weeks, so that the grid keeps its height from month to month. */
export function monthGrid(month: Date): Date[][] {
  const firstMonday = mondayOf(firstOfMonth(month));
  return Array.from({ length: 6 }, (_, week) => weekFrom(addDays(firstMonday, week * 7)));
}

/** "3-9 Mar 2025", or "31 Mar - 6 Abr 2025" for a week that spans two months. */
export function weekTitle(monday: Date): string {
  const sunday = addDays(monday, 6);
  const end = `${sunday.getDate()} ${SHORT_MONTHS[sunday.getMonth()]} ${sunday.getFullYear()}`;
  return monday.getMonth() === sunday.getMonth()
    ? `${monday.getDate()}-${end}`
    : `${monday.getDate()} ${SHORT_MONTHS[monday.getMonth()]} - ${end}`;
}
