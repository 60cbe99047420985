/*
 * Loads one child's sessions and splits them at today's date into coming and past lists. Both
 * hooks widen or trim the range around `useToday`, ask through the same query, and filter the
 * answer again by date. Each also returns the range that its list stands for.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import type { DateRange } from '@/api-client';
import { addDaysISO } from '@/lib/dates';
import { sessionsQuery } from '@/queries/sessions';
import { useToday } from '@/shell/useWhenSeen';

const DAYS_AHEAD = 365;
const DAYS_BACK = 180;

function useChildSessions(playerId: number | null, range: DateRange) {
  // With no child the query stays disabled; the 0 just fills the parameter.
  const list = useQuery({
    ...sessionsQuery({ ...range, player_id: playerId ?? 0 }),
    enabled: playerId !== null,
  });
  return { data: list.data, isLoading: list.isLoading, refetch: list.refetch };
}

/** From today on, in the server's order. */
export function useUpcomingSessions(playerId: number | null) {
  const from = useToday();
  const range = { from, to: addDaysISO(from, DAYS_AHEAD) };
  const { data, ...list } = useChildSessions(playerId, range);
  const sessions = useMemo(
    () => (data ?? []).filter((session) => session.session_date >= from),
    [data, from],
  );
  return { ...list, sessions, range };
}

/** Up to yesterday, newest first. */
export function usePastSessions(playerId: number | null) {
  const today = useToday();
  const from = addDaysISO(today, -DAYS_BACK);
  const { data, isLoading } = useChildSessions(playerId, { from, to: today });
  // `filter` makes a new array, so `reverse` leaves the query's cached list untouched.
  const sessions = useMemo(
    () => (data ?? []).filter((session) => session.session_date < today).reverse(),
    [data, today],
  );
  return { sessions, range: { from, to: addDaysISO(today, -1) }, isLoading };
}
