import type { DateRange, Holiday } from '@/api-client';
import { addDaysISO, parseDate } from '@/lib/dates';

const CHUNK_DAYS = 100;
const MAX_CHUNKS = 20;

/** An activity that is still held on a holiday. */
export type LiveActivity = { id: number | null; name: string };

/** The holidays of a range, by date. */
export type HolidayCalendar = {
  diesFestius: ReadonlySet<string>;
  /** Only the holidays that have a name. */
  nomsFestius: ReadonlyMap<string, string>;
  /** Only the holidays that have a live activity. */
  festiusAmbActivitat: ReadonlyMap<string, LiveActivity[]>;
};

/** The pieces in which the holidays of a range are asked for. */
export function trossosDeFestius(from?: string | null, to?: string | null): DateRange[] {
  if (!from || !to || !parseDate(from) || !parseDate(to)) return [];

  const chunks: DateRange[] = [];
  let start = from;
  while (start <= to && chunks.length < MAX_CHUNKS) {
    const fullEnd = addDaysISO(start, CHUNK_DAYS - 1);
    chunks.push({ from: start, to: fullEnd < to ? fullEnd : to });
    start = addDaysISO(start, CHUNK_DAYS);
  }
  return chunks;
}

function liveActivitiesOf({ live_activities: entries }: Holiday): LiveActivity[] {
  return (Array.isArray(entries) ? entries : [])
    .map((entry) =>
      typeof entry === 'string'
        ? { id: null, name: entry }
        : { id: typeof entry?.id === 'number' ? entry.id : null, name: String(entry?.name ?? '') },
    )
    .filter((activity) => activity.name !== '');
}

export function holidayCalendarOf(holidays: readonly Holiday[]): HolidayCalendar {
  const diesFestius = new Set<string>();
  const nomsFestius = new Map<string, string>();
  const festiusAmbActivitat = new Map<string, LiveActivity[]>();

  for (const holiday of holidays) {
    if (!holiday.date) continue;
    diesFestius.add(holiday.date);
    if (holiday.name) nomsFestius.set(holiday.date, holiday.name);
    const liveActivities = liveActivitiesOf(holiday);
    if (liveActivities.length > 0) festiusAmbActivitat.set(holiday.date, liveActivities);
  }
  return { diesFestius, nomsFestius, festiusAmbActivitat };
}
