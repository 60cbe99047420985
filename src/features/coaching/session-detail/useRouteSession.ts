import { useQuery } from '@tanstack/react-query';

import { sessionQuery } from '@/queries/sessions';
import { useIdParam } from '@/shell/routeParams';

/** The session that the route names. A family passes the child whose attendance it wants. */
export function useRouteSession(playerId?: number) {
  const sessionId = useIdParam();
  return useQuery({ ...sessionQuery(sessionId ?? 0, playerId), enabled: sessionId !== null });
}
