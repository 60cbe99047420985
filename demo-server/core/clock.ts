const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;

// The Swedish format is the ISO one: "2026-11-18 10:00:00".
const academyTime = new Intl.DateTimeFormat('sv-SE', {
  timeZone: 'Europe/Madrid',
  dateStyle: 'short',
  timeStyle: 'medium',
});

function wallTime(ms: number): string {
  return academyTime.format(ms).replace(' ', 'T');
}

function instantOf(date: string, time: string): number {
  const asUtc = Date.parse(`${date}T${time}Z`);
  return asUtc - (Date.parse(`${wallTime(asUtc)}Z`) - asUtc);
}

export function addDays(date: string, days: number): string {
  return new Date(Date.parse(date) + days * DAY_MS).toISOString().slice(0, 10);
}

/** 1 for Monday to 7 for Sunday. */
export function weekdayOf(date: string): number {
  return new Date(date).getUTCDay() || 7;
}

/** The ISO timestamp of a date and a time of day at the academy. */
export function timestampOf(date: string, time = '12:00'): string {
  return new Date(instantOf(date, time)).toISOString();
}

export type Clock = ReturnType<typeof createClock>;

/** The academy's time. Dates are YYYY-MM-DD in its own zone, wherever the server runs. */
export function createClock(realNow: () => Date, dayOffset: number) {
  const nowMs = () => realNow().getTime() + dayOffset * DAY_MS;
  const today = () => wallTime(nowMs()).slice(0, 10);

  return {
    dayOffset,
    nowMs,
    today,
    timestamp: () => new Date(nowMs()).toISOString(),
    /** The date so many days from today. */
    day: (days: number) => addDays(today(), days),
    /** The month, as YYYY-MM, so many months from this one. */
    month(months = 0): string {
      const first = new Date(`${today().slice(0, 7)}-01`);
      first.setUTCMonth(first.getUTCMonth() + months);
      return first.toISOString().slice(0, 7);
    },
    /** The date of a weekday (1 to 7), so many weeks from this one. */
    weekday(weeks: number, dayOfWeek: number): string {
      const date = today();
      return addDays(date, weeks * 7 + dayOfWeek - weekdayOf(date));
    },
    /** Negative once the moment has passed. */
    hoursUntil: (date: string, time: string) => (instantOf(date, time) - nowMs()) / HOUR_MS,
    /** The year in whose July the current season began. */
    seasonYear(): number {
      const date = today();
      return Number(date.slice(0, 4)) - (date.slice(5) < '07-01' ? 1 : 0);
    },
  };
}
