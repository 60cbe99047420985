/*
 * Builds the query options for subscriptions. The user's own are cached as the whole body, but
 * those of a player in the administration as bare rows, so their readers are not interchangeable.
 */
import { queryOptions } from '@tanstack/react-query';

import { adminSubscriptionsApi, queryKeys, subscriptionsApi } from '@/api-client';

import { listQuery } from './listQuery';
import { bodyOf } from './payload';

export const subscriptionsQuery = () =>
  queryOptions({
    queryKey: queryKeys.subscriptions.list(),
    queryFn: () => bodyOf(subscriptionsApi.list()),
  });

export const adminPlayerSubscriptionsQuery = (playerId: number) =>
  listQuery(queryKeys.subscriptions.ofPlayer(playerId), () =>
    adminSubscriptionsApi.ofPlayer(playerId),
  );
