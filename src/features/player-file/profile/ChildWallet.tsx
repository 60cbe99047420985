/*
 * Shows one child's coin balance and leads to the list of its movements. The request goes out only
 * when the child is among the stored players or the user is an admin, and nothing is drawn until
 * an answer says that a wallet exists.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { CoinWallet } from '@/features/account';
import { playerWalletQuery } from '@/queries/coins';
import { useIsAdmin } from '@/shell/roles';
import { routes } from '@/shell/routes';
import { usePlayerStore } from '@/store/player.store';

/** A child's coins are for the family and administration; a coach's phone does not ask for them. */
export function ChildWallet({ playerId }: { playerId: number }) {
  const isAdmin = useIsAdmin();
  // Number() lets an id held as text still equal the numeric playerId.
  const isOwnChild = usePlayerStore(({ players }) =>
    players.some((child) => Number(child.id) === playerId),
  );
  const { data: wallet } = useQuery({
    ...playerWalletQuery(playerId, 0),
    enabled: isOwnChild || isAdmin,
  });

  if (!wallet?.data?.has_wallet) return null;
  return (
    <CoinWallet
      balance={wallet.data.balance}
      total={wallet.meta?.total}
      onSeeMovements={() => router.push(routes.coins({ scope: 'jugador', player_id: playerId }))}
      testID="player-coin-wallet"
    />
  );
}
