import { queryKeys } from '@/api-client';

/** The wallets that a match can pay into: its players', and the user's own. */
export function playerCoinKeys(players: readonly { player_id: number }[]) {
  return [
    ...players.map(({ player_id }) => queryKeys.coins.player(player_id)),
    queryKeys.coins.mine(),
  ];
}
