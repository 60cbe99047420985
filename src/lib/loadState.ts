import type { UseQueryResult } from '@tanstack/react-query';

/**
 * The load has failed and there is nothing to show. Unlike `isError` it holds while the cache
 * tries again, so that a screen does not fall back to its all-clear text in between.
 */
export function hasLoadFailed(query: Pick<UseQueryResult, 'data' | 'errorUpdateCount'>): boolean {
  return query.data === undefined && query.errorUpdateCount > 0;
}

/** Unlike `isLoading`, it does not hold again each time the cache retries a load that has failed. */
export function isFirstLoad(
  query: Pick<UseQueryResult, 'data' | 'errorUpdateCount' | 'isLoading'>,
): boolean {
  return query.isLoading && !hasLoadFailed(query);
}
