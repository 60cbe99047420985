/*
 * Runs the staff query for the typed search, waiting for a pause in typing, and keeps the previous
 * rows on show until the new answer comes.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { isFirstLoad, pageInView } from '@/lib/loadState';
import { adminStaffQuery } from '@/queries/adminPeople';
import { useDebouncedValue } from '@/ui';

export function useStaffList() {
  // Null means nothing has been typed yet, which differs from an empty string left after clearing
  // the box.
  const [typed, setSearch] = useState<string | null>(null);
  const search = typed ?? '';
  const appliedSearch = useDebouncedValue(search.trim(), 300);
  const list = useQuery({ ...adminStaffQuery(appliedSearch), placeholderData: keepPreviousData });

  const { data: members = [], isLoading } = pageInView(list);

  return {
    list,
    members,
    isLoading,
    search,
    setSearch,
    // Once the search box has shown it stays, or the keyboard would close in mid-word.
    isFirstLoad: typed === null && isFirstLoad(list),
  };
}
