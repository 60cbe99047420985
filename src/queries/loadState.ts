import type { UseQueryResult } from '@tanstack/react-query';

/**
 * The load has failed and there is nothing to show. Unlike `isError` it holds while the cache
 * tries again, so that a screen does not fall back to its all-clear text in between.
 */
export function hasLoadFailed(query: Pick<UseQueryResult, 'data' | 'errorUpdateCount'>): boolean {
  return query.data === undefined && query.errorUpdateCount > 0;
}
