import type { ScheduleCalendarBody, Season } from '@/api-client';

export const RECURRENCE_TYPE_ID = { weekly: 1, specific_dates: 2 } as const;

/** The days chosen so far, in order, and the one that is picked but not yet added. */
export type DateList = { dates: string[]; draftDate: string };

export const NO_DATES: DateList = { dates: [], draftDate: '' };

function orderedDates(dates: readonly string[]): string[] {
  return [...new Set(dates.filter(Boolean))].sort();
}

export function addSpecificDate({ dates, draftDate }: DateList): DateList {
  return { dates: orderedDates([...dates, draftDate]), draftDate: '' };
}

/** A group on chosen dates runs from the first of them to the last. */
function deriveSpecificDatesRange(chosen: readonly string[]) {
  const dates = orderedDates(chosen);
  const [start_date] = dates;
  const end_date = dates.at(-1);
  return start_date && end_date ? { start_date, end_date, dates } : null;
}

/** Null until a date is chosen. */
export function specificDatesCalendar(dates: readonly string[]): ScheduleCalendarBody | null {
  const range = deriveSpecificDatesRange(dates);
  return (
    range && { ...range, day_of_week: null, recurrence_type_id: RECURRENCE_TYPE_ID.specific_dates }
  );
}

/** When and where a new group meets. It keeps the values of every kind, so switching loses nothing. */
export type Scheduling = DateList & {
  seasonId: number | null;
  locationId: number | null;
  dayOfWeek: number | null;
  startDate: string;
  endDate: string;
  startTime: string;
  endTime: string;
};

export const UNSCHEDULED = {
  ...NO_DATES,
  seasonId: null,
  locationId: null,
  dayOfWeek: null,
  startDate: '',
  endDate: '',
};

/** Fills from the season whatever the administrator has not chosen. */
export function withSeasonDefaults<Form extends Scheduling>(
  form: Form,
  season: Season,
  firstDay = season.start_date,
): Form {
  return {
    ...form,
    seasonId: form.seasonId ?? season.id,
    startDate: form.startDate || (firstDay ?? ''),
    endDate: form.endDate || (season.end_date ?? ''),
  };
}

export function defaultSeason(seasons: readonly Season[]): Season | undefined {
  return seasons.find((season) => season.is_active) ?? seasons[0];
}
