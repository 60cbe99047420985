import { type CalendarDay, madridToday } from '@/lib/intl';
import { twoDigits } from '@/lib/numbers';

/** Reads a bare YYYY-MM-DD and nothing else, not even a timestamp. */
function parseYmd(value: unknown): CalendarDay | null {
  const parts = typeof value === 'string' && /^(\d{4})-(\d{2})-(\d{2})$/.exec(value);
  return parts ? { year: Number(parts[1]), month: Number(parts[2]), day: Number(parts[3]) } : null;
}

function monthNumber({ year, month }: CalendarDay): number {
  return year * 12 + month - 1;
}

export function isFutureStart(date: unknown, now?: Date): boolean {
  const start = parseYmd(date);
  if (!start) return false;
  const today = madridToday(now);
  return (monthNumber(start) - monthNumber(today) || start.day - today.day) > 0;
}

/** The day of the first charge when every picked group starts in a later month; otherwise null. */
export function previewTrialStart(
  groups: readonly { start_date?: string | null }[],
  now?: Date,
): string | null {
  const starts = groups.map((group) => parseYmd(group.start_date));
  if (starts.length === 0 || !starts.every((start) => start !== null)) return null;

  const first = Math.min(...starts.map(monthNumber));
  if (first <= monthNumber(madridToday(now))) return null;
  return `${Math.floor(first / 12)}-${twoDigits((first % 12) + 1)}-01`;
}
