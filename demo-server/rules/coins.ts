/*
 * Treats a wallet as a ledger: its balance is the sum of its movements, worked out on demand.
 */
import type { CoinMovementRow, WalletRow } from '../data/coins';
import type { Db } from '../db';

type Owner = Omit<WalletRow, 'id'>;

export function balanceOf(db: Db, walletId: number): number {
  return db.coinMovements
    .where({ wallet_id: walletId })
    .reduce((balance, { amount }) => balance + amount, 0);
}

/** Opens the wallet if it is the owner's first movement. A withdrawal is clipped by the balance. */
export function moveCoins(
  db: Db,
  owner: Owner,
  movement: Pick<CoinMovementRow, 'amount' | 'origin'> & Partial<CoinMovementRow>,
) {
  const wallet = db.wallets.first(owner) ?? db.wallets.insert(owner);
  // Read before the insert; otherwise the returned balance would count the new movement twice.
  const balance = balanceOf(db, wallet.id);
  // With a balance of 30, an amount of -50 is stored as -30. The caller's fields override the
  // defaults above them.
  const { id, amount } = db.coinMovements.insert({
    reason_id: null,
    author_id: null,
    observations: null,
    created_at: db.clock.timestamp(),
    ...movement,
    wallet_id: wallet.id,
    amount: Math.max(movement.amount, -balance),
  });
  return { id, amount, balance_after: balance + amount };
}
