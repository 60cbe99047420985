import { useQuery } from '@tanstack/react-query';

import { addDaysISO } from '@/lib/dates';
import { STAFF_DAYS_AHEAD } from '@/lib/sessionLabels';
import { sessionsQuery } from '@/queries/sessions';
import { useToday } from '@/shell/useWhenSeen';

/** The sessions from today to thirty days ahead. A failed load reads as none. */
export function useComingSessions(scope: 'coach' | 'sessions-index') {
  const from = useToday();
  const to = addDaysISO(from, STAFF_DAYS_AHEAD);
  const query = useQuery(sessionsQuery({ from, to, scope }));
  const sessions = (query.data ?? []).filter((session) => session.session_date >= from);

  return { from, to, sessions, loading: query.isLoading };
}
