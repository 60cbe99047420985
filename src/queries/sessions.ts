import { queryOptions } from '@tanstack/react-query';

import { queryKeys, sessionAttendanceApi, sessionsApi, type SessionsParams } from '@/api-client';

import { listQuery } from './listQuery';
import { recordOf } from './payload';

/** Scopes that only keep one screen's entry apart. The server never sees them. */
type ScreenScope = 'admin-home' | 'admin-today' | 'coach-home' | 'family-month' | 'sessions-index';

type SessionsFilters = Omit<SessionsParams, 'scope'> & {
  scope?: SessionsParams['scope'] | ScreenScope;
};

function toParams({ scope, ...params }: SessionsFilters): SessionsParams {
  return scope === 'academy' || scope === 'coach' ? { ...params, scope } : params;
}

export const sessionsQuery = (filters: SessionsFilters) =>
  listQuery(queryKeys.sessions.list(filters), () => sessionsApi.list(toParams(filters)));

/** A family names the child; staff name none. */
export const sessionQuery = (sessionId: number, playerId?: number | null) =>
  queryOptions({
    queryKey: queryKeys.sessions.detail(sessionId, playerId || undefined),
    queryFn: () => recordOf(sessionsApi.show(sessionId, playerId)),
  });

export const sessionJustificationTypesQuery = (sessionId: number) =>
  listQuery(queryKeys.sessions.justificationTypes(sessionId), () =>
    sessionAttendanceApi.eligibleJustificationTypes(sessionId),
  );

/**
 * The reasons that one opening of the absence sheet offers. They run out as the session draws
 * near, so an opening shares neither its answer nor its request with any other.
 */
export const absenceReasonsQuery = (sessionId: number, opening: string) =>
  queryOptions({
    ...listQuery([...queryKeys.sessions.justificationTypes(sessionId), opening], () =>
      sessionAttendanceApi.eligibleJustificationTypes(sessionId),
    ),
    gcTime: 0,
    retry: false,
  });
