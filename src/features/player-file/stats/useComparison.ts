import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { Evaluation } from '@/api-client';
import { evaluationQuery } from '@/queries/evaluations';
import { parseId } from '@/shell/routeParams';

export type Comparison = ReturnType<typeof useComparison>;

function useEvaluation(playerId: number, choice: string) {
  const id = parseId(choice);
  return useQuery({ ...evaluationQuery(playerId, id ?? 0), enabled: id !== null });
}

/**
 * The evaluation shown (A) and the one it is compared with (B). A starts as the newest and stays
 * when a newer one arrives; it moves by itself only for a link, or when it leaves the list.
 */
export function useComparison(
  playerId: number,
  scored: Evaluation[],
  linkedId: number | undefined,
) {
  const [choice, setChoice] = useState({ a: '', b: '' });
  const [followedId, setFollowedId] = useState<number>();
  const ids = scored.map(({ id }) => String(id));
  const a = ids.includes(choice.a) ? choice.a : (ids[0] ?? '');
  const b = ids.includes(choice.b) && choice.b !== a ? choice.b : '';

  if (linkedId !== followedId) {
    setFollowedId(linkedId);
    if (linkedId !== undefined) setChoice({ a: String(linkedId), b: '' });
  } else if (a !== choice.a || b !== choice.b) {
    setChoice({ a, b });
  }

  const shown = useEvaluation(playerId, a);
  const compared = useEvaluation(playerId, b);

  return {
    a,
    b,
    chooseA: (id: string) => setChoice({ a: id, b }),
    chooseB: (id: string) => setChoice({ a, b: id }),
    shown: shown.data || undefined,
    compared: compared.data || undefined,
    isLoading: shown.isLoading,
  };
}
