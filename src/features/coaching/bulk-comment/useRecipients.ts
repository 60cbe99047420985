import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { Session } from '@/api-client';
import { toggled } from '@/lib/collections';
import { allowedCandidatesQuery } from '@/queries/observations';

import { nensDeLaSessio, type NamedPlayer, recipientsOf } from './recipientRules';

export type Recipients = ReturnType<typeof useRecipients>;

/** Who gets the comment: the session's children and the players added, less those unticked. */
export function useRecipients(session: Session | null | undefined) {
  const [added, setAdded] = useState<NamedPlayer[]>([]);
  const [excludedIds, setExcludedIds] = useState<number[]>([]);

  const sessionChildren = nensDeLaSessio(session?.attendance);
  const allowed = useQuery({
    ...allowedCandidatesQuery(sessionChildren.map(({ id }) => id)),
    enabled: sessionChildren.length > 0,
  });

  const rows = recipientsOf({ sessionChildren, allowed: allowed.data ?? [], added, excludedIds });
  const selectedIds = rows.filter((row) => row.isSelected).map(({ id }) => id);
  // Until it is known who is allowed, whoever is unticked may turn out to be.
  const allSelected = !rows.some(
    ({ id, isAllowed }) => excludedIds.includes(id) && (isAllowed || !allowed.data),
  );

  return {
    rows,
    selectedIds,
    allSelected,
    isChecking: allowed.isLoading,
    add: (player: NamedPlayer) => setAdded((players) => [...players, player]),
    toggle: (id: number) => setExcludedIds((ids) => toggled(ids, id)),
    toggleAll: () => setExcludedIds(allSelected ? rows.map(({ id }) => id) : []),
  };
}
