import type { UseQueryResult } from '@tanstack/react-query';

/*
 * Where a load has brought nothing yet, a screen shows a spinner while the query's own `isLoading`
 * holds, and calls nothing empty or missing. Only then comes what it says of a failure: its empty
 * text or, with `hasLoadFailed`, that something could not load.
 *
 * `isLoading` holds again when a load that failed is sent anew before the user's eyes: the screen is
 * seen again or pulled down, or the connection is back. It does not while the cache tries by itself,
 * every few seconds, so that changes nothing on screen until the data come.
 */

/**
 * For a whole page that holds more than what is being loaded, such as a form, a search or another
 * list. Unlike `isLoading` it never holds a second time, so the page stays once it has been shown.
 */
export function isFirstLoad(
  query: Pick<UseQueryResult, 'data' | 'errorUpdateCount' | 'isLoading'>,
): boolean {
  return query.isLoading && !hasLoadFailed(query);
}

/** The load has failed, and there is nothing to show until the data come. It holds through every new try. */
export function hasLoadFailed({
  data,
  errorUpdateCount,
  isPlaceholderData = false,
}: Pick<UseQueryResult, 'data' | 'errorUpdateCount'> &
  Partial<Pick<UseQueryResult, 'isPlaceholderData'>>): boolean {
  return (data === undefined || isPlaceholderData) && errorUpdateCount > 0;
}

/**
 * For a page or a search whose rows take the place of the last ones (`keepPreviousData`). Once it has
 * failed, those do not come back while it is sent anew.
 */
export function pageInView<Data>(
  query: Pick<
    UseQueryResult<Data>,
    'data' | 'errorUpdateCount' | 'isLoading' | 'isPlaceholderData'
  >,
): { data: Data | undefined; isLoading: boolean } {
  const hasFailed = hasLoadFailed(query);
  return {
    data: hasFailed ? undefined : query.data,
    isLoading: query.isLoading || (hasFailed && query.isPlaceholderData),
  };
}
