/*
 * Holds the state of the public calendar and derives its requests from it. The view and the anchor
 * date give the range, the filters give the other parameters, and the answer becomes day marks for
 * the whole period and rows for the list. Selecting a day only filters sessions already loaded. A
 * separate probe of the coming months decides the opening position.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';

import { nowLocal, parseDate, toLocalISO, todayLocalISO } from '@/lib/dates';
import { publicSessionsProbeQuery, publicSessionsQuery } from '@/queries/publicSite';
import { locationsQuery } from '@/queries/reference';
import { useDebouncedValue } from '@/ui';

import {
  type CalendarView,
  dayMarks,
  dayToJumpTo,
  filterParams,
  rangeFor,
  type SessionFilters,
  sessionsQueEsVeuen,
} from './calendarRules';

const NO_FILTERS: SessionFilters = { birthYear: '', venueId: null, weekdays: [] };
/**
 * Only the birth year waits; venue and weekday changes go into the query at once.
 */
const TYPING_PAUSE_MS = 400;
const PROBE_STALE_MS = 300_000;

export type PublicCalendar = ReturnType<typeof usePublicCalendar>;

export function usePublicCalendar() {
  const [view, setView] = useState<CalendarView>('month');
  const position = usePosition();
  const [filters, setFilters] = useState(NO_FILTERS);
  const birthYear = useDebouncedValue(filters.birthYear.trim(), TYPING_PAUSE_MS);

  const venues = useQuery(locationsQuery());
  // The paused year comes after the spread so that it replaces the one still being typed.
  const sessions = useQuery(
    publicSessionsQuery({
      ...rangeFor(view, position.anchor),
      ...filterParams({ ...filters, birthYear }),
    }),
  );

  return {
    ...position,
    view,
    setView,
    filters,
    setFilters,
    venues: venues.data ?? [],
    isLoading: sessions.isLoading,
    marks: useMemo(() => dayMarks(sessions.data ?? []), [sessions.data]),
    rows: sessionsQueEsVeuen(sessions.data ?? [], view, position.selectedDay),
  };
}

/** The period shown and the day selected. Once per visit they jump to the first month with sessions. */
function usePosition() {
  const [anchor, setAnchor] = useState(nowLocal);
  const [selectedDay, selectDay] = useState(todayLocalISO);
  const [hasJumped, setHasJumped] = useState(false);

  // The list range runs from today and ignores the anchor, so paging through months doesn't change
  // the probe.
  const { from, to } = rangeFor('list', anchor);
  const { data: upcoming } = useQuery({
    ...publicSessionsProbeQuery(from, to),
    staleTime: PROBE_STALE_MS,
  });

  // Setting state while rendering makes React render again at once, and the flag is what stops
  // that from looping. An empty answer leaves it unset, so a later one can still jump. It is set
  // even if no jump is needed, so a refresh never moves the visitor afterwards. `dayToJumpTo`
  // takes the first session, so the probe must list them by date.
  if (!hasJumped && upcoming?.length) {
    setHasJumped(true);
    const day = parseDate(dayToJumpTo(upcoming));
    if (day) {
      setAnchor(day);
      selectDay(toLocalISO(day));
    }
  }

  function showMonth(date: Date) {
    setAnchor(date);
    selectDay(toLocalISO(new Date(date.getFullYear(), date.getMonth(), 1)));
  }

  return { anchor, selectedDay, selectDay, showMonth, showWeek: setAnchor };
}
