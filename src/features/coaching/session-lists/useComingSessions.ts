import { useQuery } from '@tanstack/react-query';

import { todayLocalISO } from '@/lib/dates';
import { isFirstLoad } from '@/queries/loadState';
import { sessionsQuery } from '@/queries/sessions';

const DAYS_AHEAD = 30;

/** The sessions from today to thirty days ahead. A failed load reads as none. */
export function useComingSessions(scope: 'coach' | 'sessions-index') {
  const from = todayLocalISO();
  const to = todayLocalISO(DAYS_AHEAD);
  const query = useQuery(sessionsQuery({ from, to, scope }));
  const sessions = (query.data ?? []).filter((session) => session.session_date >= from);

  return { from, to, sessions, loading: isFirstLoad(query) };
}
