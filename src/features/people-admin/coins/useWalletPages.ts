import {
  keepPreviousData,
  type QueryKey,
  useQuery,
  type UseQueryOptions,
} from '@tanstack/react-query';
import { useState } from 'react';

import type { Wallet } from '@/api-client';
import { pageInView } from '@/lib/loadState';

export type WalletPages = ReturnType<typeof useWalletPages>;

/** A wallet, and the page of its movements in view. Pages count from 0. */
export function useWalletPages<Key extends QueryKey>(
  pageQuery: (page: number) => UseQueryOptions<Wallet, Error, Wallet, Key>,
) {
  const [page, setPage] = useState(0);
  // The balance and the way to the other pages do not depend on the page that is shown.
  const first = useQuery(pageQuery(0));
  const source = useQuery({ ...pageQuery(page), placeholderData: keepPreviousData });

  return { wallet: first.data, source, shown: pageInView(source), page, setPage };
}
