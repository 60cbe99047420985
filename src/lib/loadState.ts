import type { UseQueryResult } from '@tanstack/react-query';

import { t, type TextKey } from '@/i18n';

/**
 * The load has failed and there is nothing to show. Unlike `isError` it holds while the cache
 * tries again, so that a screen does not fall back to its all-clear text in between, nor to the
 * page before, which then stands in as a placeholder.
 */
export function hasLoadFailed({
  data,
  errorUpdateCount,
  isPlaceholderData = false,
}: Pick<UseQueryResult, 'data' | 'errorUpdateCount'> &
  Partial<Pick<UseQueryResult, 'isPlaceholderData'>>): boolean {
  return (data === undefined || isPlaceholderData) && errorUpdateCount > 0;
}

/**
 * Unlike `isLoading`, it does not hold again when a load that has failed is sent anew. A screen
 * that calls a record missing when it could not be loaded asks `isLoading`.
 */
export function isFirstLoad(
  query: Pick<UseQueryResult, 'data' | 'errorUpdateCount' | 'isLoading'>,
): boolean {
  return query.isLoading && !hasLoadFailed(query);
}

/** What stands in for a list's rows. Only a list that has loaded is said to be empty. */
export function emptyListText(
  query: Pick<UseQueryResult, 'data' | 'errorUpdateCount' | 'isLoading'>,
  emptyKey: TextKey,
): string {
  if (isFirstLoad(query)) return t('common.loading');
  return t(hasLoadFailed(query) ? 'common.loadError' : emptyKey);
}
