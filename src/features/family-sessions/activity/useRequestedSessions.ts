import { requestedSessionIds, type RequestedSessions } from '../make-up/makeUpRules';
import { useRecoveryRequests } from '../make-up/useRecoveryRequests';

/** The sessions for which the child already has a make-up request, in any status. */
export function useRequestedSessions(playerId: number | null): RequestedSessions {
  return requestedSessionIds(useRecoveryRequests(), playerId);
}
