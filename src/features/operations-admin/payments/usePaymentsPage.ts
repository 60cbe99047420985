import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { isFirstLoad, pageInView } from '@/lib/loadState';
import { adminPaymentsQuery } from '@/queries/payments';
import { useDebouncedValue } from '@/ui';

const TYPING_PAUSE_MS = 300;

export type PaymentsPage = ReturnType<typeof usePaymentsPage>;

/** The page of payments on screen. Its rows stay until those of the next page or search arrive. */
export function usePaymentsPage() {
  const [typed, setTyped] = useState('');
  const search = useDebouncedValue(typed, TYPING_PAUSE_MS).trim();
  const [shown, setShown] = useState({ search, page: 0 });
  // Page and search change as one, so that a new search is never asked for at the old page.
  if (shown.search !== search) setShown({ search, page: 0 });

  const query = useQuery({
    ...adminPaymentsQuery(shown.page, shown.search),
    placeholderData: keepPreviousData,
  });

  const { data, isLoading } = pageInView(query);

  return {
    typed,
    setTyped,
    page: shown.page,
    setPage: (page: number) => setShown({ search, page }),
    payments: data?.data ?? [],
    total: Number(data?.meta?.total) || 0,
    /** The rows are the last page's, which no reload reaches: they may offer what is already done. */
    isBeingReplaced: query.isPlaceholderData,
    // Once the search box has shown it stays, or the keyboard would close in mid-word.
    isFirstLoad: typed === '' && isFirstLoad(query),
    isLoading,
  };
}
