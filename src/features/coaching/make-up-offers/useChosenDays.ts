import { useState } from 'react';

import { MAX_OPCIONS_RECUPERACIO } from '@/features/family-sessions';
import { toggled } from '@/lib/collections';

/** The sessions to offer as a make-up, in the order in which they were picked and up to the cap. */
export function useChosenDays() {
  const [ids, setIds] = useState<number[]>([]);
  return {
    ids,
    toggle: (id: number) => setIds((chosen) => toggled(chosen, id, MAX_OPCIONS_RECUPERACIO)),
    clear: () => setIds([]),
  };
}
