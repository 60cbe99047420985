import { useQuery } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useCallback, useMemo } from 'react';

import { newestFirst } from '@/lib/collections';
import { emptyListText, hasLoadFailed, isFirstLoad } from '@/lib/loadState';
import { playerEvaluationsQuery } from '@/queries/evaluations';
import { playerObservationsQuery } from '@/queries/observations';
import { playerDetailQuery } from '@/queries/players';
import { useObjectiuDeLaRuta } from '@/shell/highlight/useObjectiuDeLaRuta';

import { commentFeed } from '../comments/commentFeed';
import { useFilePlayerId } from '../frame/useFilePlayer';
import { isScored, objectiuStats } from './statsRules';
import { useComparison } from './useComparison';

export type Stats = ReturnType<typeof useStats>;

export function useStats() {
  const { playerId, enabled } = useFilePlayerId();
  const { data: player } = useQuery({ ...playerDetailQuery(playerId), enabled });
  const list = useQuery({ ...playerEvaluationsQuery(playerId), enabled });
  const { data: evaluations, refetch: refetchEvaluations } = list;
  const comments = useQuery({ ...playerObservationsQuery(playerId), enabled });
  const { data: observations, refetch: refetchObservations } = comments;

  useFocusEffect(
    useCallback(() => {
      if (!enabled) return;
      // On the first focus both are already on their way, and are not asked for twice.
      void refetchEvaluations({ cancelRefetch: false });
      void refetchObservations({ cancelRefetch: false });
    }, [enabled, refetchEvaluations, refetchObservations]),
  );

  const all = useMemo(
    () => newestFirst(evaluations ?? [], (row) => row.evaluation_date),
    [evaluations],
  );
  const scored = useMemo(() => all.filter(isScored), [all]);
  const feed = useMemo(() => commentFeed(observations ?? [], all), [observations, all]);

  const evalId = useObjectiuDeLaRuta('eval');
  const obsId = useObjectiuDeLaRuta('obs');
  const { selectId, highlightKey } = objectiuStats({ evalId, obsId }, scored, feed);
  const comparison = useComparison(playerId, scored, selectId);

  return {
    playerId,
    player,
    evaluationCount: all.length,
    scored,
    feed,
    emptyFeedText: emptyListText(comments, 'stats.noObservations'),
    highlightKey,
    comparison,
    // With a scored evaluation in the list, it is its detail that did not come.
    hasFailed: hasLoadFailed(list) || (scored.length > 0 && !comparison.shown),
    isLoading: isFirstLoad(list) || comparison.isLoading,
  };
}
