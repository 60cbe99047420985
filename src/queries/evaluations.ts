/*
 * Defines the queries for a player's evaluations, a single evaluation and the evaluation items.
 * The two lists go through `listQuery` and the single evaluation through `bodyOf`.
 */
import { queryOptions } from '@tanstack/react-query';

import { queryKeys, referenceApi, statsApi } from '@/api-client';

import { listQuery } from './listQuery';
import { bodyOf } from './payload';

export const playerEvaluationsQuery = (playerId: number) =>
  listQuery(queryKeys.players.evaluations(playerId), () => statsApi.listEvaluations(playerId));

/**
 * Both ids go into the key and the request, in the same order, player first.
 */
export const evaluationQuery = (playerId: number, evaluationId: number) =>
  queryOptions({
    queryKey: queryKeys.players.evaluation(playerId, evaluationId),
    queryFn: () => bodyOf(statsApi.getEvaluation(playerId, evaluationId)),
  });

/** The active items only. */
export const evaluationItemsQuery = () =>
  listQuery(queryKeys.ref.evaluationItems(), referenceApi.evaluationItems);
