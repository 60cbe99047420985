import { nowLocal } from './dates';

// Building a formatter is slow on Android, so each is built on first use and kept.
function once<Value>(create: () => Value): () => Value {
  let value: Value | undefined;
  return () => (value ??= create());
}

/** A formatter that gives the empty text for a date that it cannot write. */
function catalan(options: Intl.DateTimeFormatOptions): (date: Date) => string {
  const format = once(() => new Intl.DateTimeFormat('ca-ES', options));
  return (date) => (Number.isNaN(date.getTime()) ? '' : format().format(date));
}

/** "dimarts" */
export const longWeekday = catalan({ weekday: 'long' });
/** "dimarts, 4 de març" */
export const longDate = catalan({ weekday: 'long', day: 'numeric', month: 'long' });
/** "març del 2025" */
export const longMonthYear = catalan({ month: 'long', year: 'numeric' });

const madridFormat = once(
  () =>
    new Intl.DateTimeFormat('en-CA', {
      timeZone: 'Europe/Madrid',
      year: 'numeric',
      month: '2-digit',
      day: '2-digit',
    }),
);

/** The month runs from 1 to 12. */
export type CalendarDay = { year: number; month: number; day: number };

function dayInMadrid(instant: Date): CalendarDay | null {
  try {
    const parts = madridFormat().formatToParts(instant);
    const read = (type: string) => Number(parts.find((part) => part.type === type)?.value);
    const date = { year: read('year'), month: read('month'), day: read('day') };
    return Object.values(date).every(Number.isFinite) ? date : null;
  } catch {
    return null;
  }
}

/** The academy bills by its own calendar, wherever the phone is. A phone without that zone uses its own. */
export function madridToday(now: Date = nowLocal()): CalendarDay {
  return (
    dayInMadrid(now) ?? { year: now.getFullYear(), month: now.getMonth() + 1, day: now.getDate() }
  );
}

const collator = once(() => new Intl.Collator());

/** Alphabetical order in the device's language, for `sort`. */
export function compareNames(a: string | null | undefined, b: string | null | undefined): number {
  return collator().compare(a ?? '', b ?? '');
}

/** "12.345", or as the device's language groups its digits. */
export function groupDigits(value: number): string {
  return value.toLocaleString();
}
