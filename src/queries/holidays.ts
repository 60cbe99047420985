/*
 * Defines the query for the holidays in a date range.
 */
import { queryOptions } from '@tanstack/react-query';

import { holidaysApi, queryKeys, type DateRange } from '@/api-client';

import { listQuery } from './listQuery';

/**
 * Half an hour, 1,800,000 ms, during which a cached range counts as fresh.
 */
const HOLIDAYS_STALE_MS = 30 * 60_000;

export const holidaysQuery = (range: DateRange) =>
  queryOptions({
    ...listQuery(queryKeys.holidays.range(range.from, range.to), () => holidaysApi.list(range)),
    staleTime: HOLIDAYS_STALE_MS,
  });
