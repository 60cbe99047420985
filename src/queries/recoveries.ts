/*
 * Builds the query options for recovery requests and the sessions that can make up for a missed or
 * cancelled one. The family, administration and home lists call the same endpoint under three
 * keys, and the single request has two. Code that changes a request must therefore refresh every
 * entry that shows it.
 */
import { queryOptions } from '@tanstack/react-query';

import { queryKeys, recoveryApi } from '@/api-client';

import { listQuery } from './listQuery';
import { recordOf } from './payload';

export const recoveryRequestsQuery = () => listQuery(queryKeys.recovery.list(), recoveryApi.list);

export const recoveryRequestQuery = (requestId: number) =>
  queryOptions({
    queryKey: queryKeys.recovery.detail(requestId),
    queryFn: () => recordOf(recoveryApi.show(requestId)),
  });

export const recoverableSessionsQuery = () =>
  listQuery(queryKeys.recovery.recoverable(), recoveryApi.recoverable);

/**
 * Sends what `recoveryRequestsQuery` sends, with no filter, and differs in its key.
 */
export const adminRecoveryRequestsQuery = () =>
  listQuery(queryKeys.admin.recoveryRequests(), recoveryApi.list);

export const adminRecoveryRequestQuery = (requestId: number) =>
  queryOptions({
    queryKey: queryKeys.admin.recoveryRequest(requestId),
    queryFn: () => recordOf(recoveryApi.show(requestId)),
  });

export const adminHomeRecoveriesQuery = () =>
  listQuery(queryKeys.adminHome.recoveries(), recoveryApi.list);

export const recoveryCandidatesQuery = (requestId: number) =>
  listQuery(queryKeys.admin.recoveryCandidates(requestId), () =>
    recoveryApi.candidateSessions(requestId),
  );

/**
 * Starts from a cancelled session, not from a request, so the id here is the session's. It
 * resolves to null when the answer holds no record.
 */
export const cancelledSessionRecoveryQuery = (sessionId: number) =>
  queryOptions({
    queryKey: queryKeys.admin.cancelledSessionRecovery(sessionId),
    queryFn: () => recordOf(recoveryApi.cancelledSession(sessionId)),
  });

export const cancelledSessionCandidatesQuery = (sessionId: number) =>
  listQuery(queryKeys.admin.cancelledSessionCandidates(sessionId), () =>
    recoveryApi.cancelledSessionCandidates(sessionId),
  );
