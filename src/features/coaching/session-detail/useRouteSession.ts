import { useQuery } from '@tanstack/react-query';

import { esErrorTerminal } from '@/api-client';
import { sessionQuery } from '@/queries/sessions';
import { useIdParam } from '@/shell/routeParams';

const RETRY_MS = 6000;

/** The session that the route names. A family passes the child whose attendance it wants. */
export function useRouteSession(playerId?: number) {
  const sessionId = useIdParam();
  return useQuery({
    ...sessionQuery(sessionId ?? 0, playerId),
    enabled: sessionId !== null,
    // The cache does not try again for an entry that holds data, and the roll would stay without
    // the marks that the coach has just made.
    refetchInterval: ({ state }) =>
      state.data !== undefined && state.error && !esErrorTerminal(state.error) ? RETRY_MS : false,
  });
}
