import { usePrefetchQuery, useQuery } from '@tanstack/react-query';

import { playerWalletQuery } from '@/queries/coins';
import { playerEvaluationsQuery } from '@/queries/evaluations';
import { isFirstLoad } from '@/queries/loadState';
import { matriculaRechargeQuery } from '@/queries/payments';
import { playerDetailQuery } from '@/queries/players';

export function usePlayerHub(playerId: number) {
  const player = useQuery(playerDetailQuery(playerId));
  const { data: evaluations = [] } = useQuery(playerEvaluationsQuery(playerId));
  // Their blocks mount once the player has arrived; asked for now, they arrive with it.
  usePrefetchQuery(playerWalletQuery(playerId, 0));
  usePrefetchQuery(matriculaRechargeQuery(playerId));

  return {
    player: player.data,
    isLoading: isFirstLoad(player),
    evaluations,
  };
}
