/*
 * Loads what the hub shows and starts early on what its blocks will need. Only the player decides
 * whether the screen is loading; evaluations that are still on their way put a loading text in
 * their own row instead of holding back the rest.
 */
import { usePrefetchQuery, useQuery } from '@tanstack/react-query';

import { t } from '@/i18n';
import { playerWalletQuery } from '@/queries/coins';
import { playerEvaluationsQuery } from '@/queries/evaluations';
import { matriculaRechargeQuery } from '@/queries/payments';
import { playerDetailQuery } from '@/queries/players';

import { existingPlayer } from '../players/existingPlayer';
import { evaluationSummary } from './evaluationSummary';

export function usePlayerHub(playerId: number) {
  const player = useQuery(playerDetailQuery(playerId));
  const evaluations = useQuery(playerEvaluationsQuery(playerId));
  // Their blocks mount once the player has arrived; asked for now, they arrive with it.
  usePrefetchQuery(playerWalletQuery(playerId, 0));
  // A prefetch returns nothing and does not make this hook render again.
  usePrefetchQuery(matriculaRechargeQuery(playerId));

  return {
    player: existingPlayer(player),
    isLoading: player.isLoading,
    evaluations: evaluations.isLoading
      ? { sub: t('common.loading') }
      : evaluationSummary(evaluations.data ?? []),
  };
}
