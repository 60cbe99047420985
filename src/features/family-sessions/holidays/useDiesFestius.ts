import { useQueries } from '@tanstack/react-query';
import { useMemo } from 'react';

import type { Holiday } from '@/api-client';
import { holidaysQuery } from '@/queries/holidays';

import { holidayCalendarOf, trossosDeFestius, type HolidayCalendar } from './holidayCalendar';

// Outside the hook, so that the cache hands back the same list until a chunk changes.
function loadedHolidays(chunks: { data?: Holiday[] }[]): Holiday[] {
  return chunks.flatMap((chunk) => chunk.data ?? []);
}

/** The holidays between two dates. A chunk that is loading or has failed adds none. */
export function useDiesFestius(from: string, to: string): HolidayCalendar {
  const queries = useMemo(() => trossosDeFestius(from, to).map(holidaysQuery), [from, to]);
  const holidays = useQueries({ queries, combine: loadedHolidays });
  return useMemo(() => holidayCalendarOf(holidays), [holidays]);
}
