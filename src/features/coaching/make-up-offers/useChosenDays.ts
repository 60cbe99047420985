import { useState } from 'react';

import { MAX_OPCIONS_RECUPERACIO } from '@/features/family-sessions';
import { toggled } from '@/lib/collections';

/**
 * The sessions to offer as a make-up, in the order in which they were picked and up to the cap.
 * One that a reload takes out of `candidates` is dropped: it has no card left to unpick it on.
 */
export function useChosenDays(candidates: readonly { id: number }[] | undefined) {
  const [picked, setIds] = useState<number[]>([]);
  const stillOffered = (ids: number[]) =>
    candidates ? ids.filter((id) => candidates.some((day) => day.id === id)) : ids;
  return {
    ids: stillOffered(picked),
    toggle: (id: number) =>
      setIds((chosen) => toggled(stillOffered(chosen), id, MAX_OPCIONS_RECUPERACIO)),
    clear: () => setIds([]),
  };
}
