import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import { recoveryRequestsQuery } from '@/queries/recoveries';

import { requestedSessionIds } from '../make-up/makeUpRules';

/** The sessions for which the child already has a make-up request, in any status. */
export function useRequestedSessions(playerId: number | null): ReadonlySet<number> {
  const { data } = useQuery(recoveryRequestsQuery());
  return useMemo(
    () => (playerId === null ? new Set() : requestedSessionIds(data ?? [], playerId)),
    [data, playerId],
  );
}
