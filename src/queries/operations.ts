/*
 * Builds the query options for configuration parameters and AI usage.
 */
import { queryOptions } from '@tanstack/react-query';

import { adminAiUsageApi, adminConfigParametersApi, queryKeys } from '@/api-client';

import { listQuery } from './listQuery';
import { bodyOf } from './payload';

export const configParametersQuery = () =>
  listQuery(queryKeys.adminM13.configParameters(), adminConfigParametersApi.list);

/**
 * Each number of days has its own entry, which stays fresh for 300,000 ms, five minutes.
 */
export const aiUsageQuery = (days: number) =>
  queryOptions({
    queryKey: queryKeys.admin.aiUsage(days),
    queryFn: () => bodyOf(adminAiUsageApi.get(days)),
    staleTime: 5 * 60_000,
  });
