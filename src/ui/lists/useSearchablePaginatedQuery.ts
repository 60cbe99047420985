import { keepPreviousData, type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';

import type { PageBody } from '@/api-client';
import { pageInView } from '@/lib/loadState';

import { useDebouncedValue } from './useDebouncedValue';

export type PagedSearch<Row> = {
  /** Names the list and any filter that `fetchPage` applies; each search text is cached under it. */
  queryKey: QueryKey;
  fetchPage: (request: {
    search?: string;
    limit: number;
    offset: number;
  }) => Promise<PageBody<Row>>;
  pageSize?: number;
  debounceMs?: number;
};

/** A server-side search, loaded page by page as one growing list. */
export function useSearchablePaginatedQuery<Row>({
  queryKey,
  fetchPage,
  pageSize = 20,
  debounceMs = 300,
}: PagedSearch<Row>) {
  const [search, onSearchChange] = useState('');
  const appliedSearch = useDebouncedValue(search, debounceMs);

  const query = useInfiniteQuery({
    queryKey: [...queryKey, appliedSearch],
    queryFn: ({ pageParam: offset }) =>
      fetchPage({ ...(appliedSearch ? { search: appliedSearch } : {}), limit: pageSize, offset }),
    initialPageParam: 0,
    getNextPageParam: nextOffset,
    placeholderData: keepPreviousData,
  });

  const { data, isLoading } = pageInView(query);
  const pages = data?.pages;
  const items = useMemo(() => pages?.flatMap((page) => page.data ?? []) ?? [], [pages]);

  const isSearching = query.isFetching && !query.isLoading && !query.isFetchingNextPage;

  // A load under way is joined, never restarted: a refresh finishes first, and a repeated call costs no request.
  async function loadNextPage() {
    if (!query.hasNextPage) return;
    if (isSearching) await query.refetch({ cancelRefetch: false });
    await query.fetchNextPage({ cancelRefetch: false });
  }

  return {
    items,
    totalCount: pages?.[0]?.meta?.total ?? 0,
    search,
    onSearchChange,
    isLoading,
    isSearching,
    isFetchingNextPage: query.isFetchingNextPage,
    hasNextPage: query.hasNextPage,
    fetchNextPage: () => void loadNextPage(),
  };
}

/** The server may cap the page size, so its own figures decide where the next page starts. */
function nextOffset<Row>({ meta }: PageBody<Row>): number | undefined {
  if (!meta?.limit) return undefined;
  const offset = meta.offset + meta.limit;
  return offset < meta.total ? offset : undefined;
}
