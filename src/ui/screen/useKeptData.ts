import { type Query, type QueryClient, QueryObserver, useQueryClient } from '@tanstack/react-query';
import { useInsertionEffect, useLayoutEffect, useState } from 'react';

import { entriesInView } from '../mutations/invalidateKeys';
import { useOpening } from '../mutations/useOpening';

/**
 * Keeps in the cache what a screen showed, for as long as it stays mounted out of view. Nobody uses it
 * then: dropped after five minutes, it would take what had been typed over it along.
 */
export function useKeptData(): void {
  const queryClient = useQueryClient();
  const visit = useOpening(null);
  const [kept] = useState(() => new Set<() => void>());

  useLayoutEffect(() => {
    letGo(kept);
    return () => {
      if (visit.isOver) return;
      // The screen itself stops using them just after this.
      for (const query of entriesInView(queryClient)) {
        // A first load under way is left to be given up.
        if (query.isFetched()) kept.add(keep(queryClient, query));
      }
    };
  }, [queryClient, visit, kept]);
  useInsertionEffect(() => () => letGo(kept), [kept]);
}

function keep(queryClient: QueryClient, { options, queryKey }: Query): () => void {
  const observer = new QueryObserver(queryClient, { ...options, queryKey, enabled: false });
  return observer.subscribe(() => {});
}

function letGo(kept: Set<() => void>): void {
  for (const stop of kept) stop();
  kept.clear();
}
