/*
 * Gathers what the stats tab shows into one object: the player, the evaluations newest first, the
 * comment feed and the comparison of two evaluations. The sorted list feeds both the scored subset
 * and the feed. The ids named by the route are then matched against those two, and only an
 * evaluation id found among the scored rows is passed on to useComparison.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import { t } from '@/i18n';
import { newestFirst } from '@/lib/collections';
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
  // However fresh: a coach may just have added one.
  const eachLook = { enabled, refetchOnMount: 'always' } as const;
  const list = useQuery({ ...playerEvaluationsQuery(playerId), ...eachLook });
  const comments = useQuery({ ...playerObservationsQuery(playerId), ...eachLook });
  const evaluations = list.data;
  const observations = comments.data;

  const all = useMemo(
    () => newestFirst(evaluations ?? [], (row) => row.evaluation_date),
    [evaluations],
  );
  // Evaluations without an overall score drop out here but stay in `all`, so they still count in
  // `evaluationCount` and still reach the feed.
  const scored = useMemo(() => all.filter(isScored), [all]);
  const feed = useMemo(() => commentFeed(observations ?? [], all), [observations, all]);

  const evalId = useObjectiuDeLaRuta('eval');
  const obsId = useObjectiuDeLaRuta('obs');
  // While the evaluations load, `scored` is empty and a linked evaluation gives no selectId; the
  // render that follows their arrival gives it, and useComparison then moves to it.
  const { selectId, highlightKey } = objectiuStats({ evalId, obsId }, scored, feed);
  const comparison = useComparison(playerId, scored, selectId);

  return {
    playerId,
    player,
    evaluationCount: all.length,
    scored,
    feed,
    emptyFeedText: t(comments.isLoading ? 'common.loading' : 'stats.noObservations'),
    highlightKey,
    comparison,
    isLoading: list.isLoading || comparison.isLoading,
  };
}
