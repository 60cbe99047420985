import type { Season } from '@/api-client';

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
export function deriveSpecificDatesRange(chosen: readonly string[]) {
  const dates = orderedDates(chosen);
  const [start_date] = dates;
  const end_date = dates.at(-1);
  return start_date && end_date ? { start_date, end_date, dates } : null;
}

export function defaultSeason(seasons: readonly Season[]): Season | undefined {
  return seasons.find((season) => season.is_active) ?? seasons[0];
}
