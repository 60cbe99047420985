import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';

import type { DateRange } from '@/api-client';
import { addDaysISO, todayLocalISO } from '@/lib/dates';
import { isFirstLoad } from '@/lib/loadState';
import { sessionsQuery } from '@/queries/sessions';

const DAYS_AHEAD = 365;
const DAYS_BACK = 180;

function useChildSessions(playerId: number | null, range: DateRange) {
  const list = useQuery({
    ...sessionsQuery({ ...range, player_id: playerId ?? 0 }),
    enabled: playerId !== null,
  });
  return { data: list.data, isLoading: isFirstLoad(list), refetch: list.refetch };
}

/** From today on, in the server's order. */
export function useUpcomingSessions(playerId: number | null) {
  const [range] = useState(() => ({ from: todayLocalISO(), to: todayLocalISO(DAYS_AHEAD) }));
  const { data, isLoading, refetch } = useChildSessions(playerId, range);
  const sessions = useMemo(
    () => (data ?? []).filter((session) => session.session_date >= range.from),
    [data, range],
  );
  return { sessions, range, isLoading, refetch };
}

/** Up to yesterday, newest first. */
export function usePastSessions(playerId: number | null) {
  const today = todayLocalISO();
  const from = todayLocalISO(-DAYS_BACK);
  const { data, isLoading } = useChildSessions(playerId, { from, to: today });
  const sessions = useMemo(
    () => (data ?? []).filter((session) => session.session_date < today).reverse(),
    [data, today],
  );
  return { sessions, range: { from, to: addDaysISO(today, -1) }, isLoading };
}
