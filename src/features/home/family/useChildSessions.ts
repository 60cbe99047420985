/*
 * Loads one child's sessions in two date windows that meet at today, and returns the coming ones,
 * the recent ones and the load of the coming window.
 */
import { useQuery } from '@tanstack/react-query';

import { todayLocalISO } from '@/lib/dates';
import { sessionsQuery } from '@/queries/sessions';

import { comingSessions, takesPlace } from '../next-session/nextSessionRules';

const DAYS_AHEAD = 60;
const DAYS_BACK = 30;

/** A child's sessions around today. Without a child nothing is loaded. */
export function useChildSessions(playerId: number | undefined) {
  const today = todayLocalISO();
  const enabled = playerId !== undefined;

  const ahead = useQuery({
    ...sessionsQuery({ from: today, to: todayLocalISO(DAYS_AHEAD), player_id: playerId }),
    enabled,
  });
  const back = useQuery({
    ...sessionsQuery({
      from: todayLocalISO(-DAYS_BACK),
      to: today,
      player_id: playerId,
      scope: 'family-month',
    }),
    enabled,
  });

  // Both lists are empty until data arrives, so `upcomingLoad` tells loading from having no
  // session.
  return {
    upcoming: comingSessions(ahead.data ?? [], today).filter(takesPlace),
    upcomingLoad: ahead,
    recent: back.data ?? [],
  };
}
