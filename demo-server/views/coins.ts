/*
 * Shows an owner's wallet as a balance and one page of coin movements. walletView finds the wallet
 * and has movementsView work through the whole history before page cuts it, because a running
 * balance depends on the movements before it. An owner without a wallet gets a zero balance and no
 * movements.
 */
import type { CoinMovement, Wallet } from '@/api-client';

import type { Fields } from '../core/fields';
import { page } from '../core/lists';
import type { WalletRow } from '../data/coins';
import type { Db } from '../db';
import { balanceOf } from '../rules/coins';
import { fullName } from './names';

/** Newest first. */
function movementsView(db: Db, walletId: number): CoinMovement[] {
  // Adds up row by row, so rows must arrive oldest first and be reversed only afterwards: amounts
  // 10, -3 and 5 give 10, 7 and 12, shown as 12, 7, 10.
  let balance = 0;
  return db.coinMovements
    .where({ wallet_id: walletId })
    .map(({ id, amount, origin, observations, created_at, reason_id, author_id }) => {
      const author = db.users.find(author_id);
      balance += amount;
      return {
        id,
        amount,
        origin,
        observations,
        created_at,
        balance_after: balance,
        label: db.coinReasons.find(reason_id)?.label ?? null,
        created_by: author && fullName(author),
      };
    })
    .reverse();
}

/** An owner's wallet with the page of movements that the query asks for. */
export function walletView(
  db: Db,
  owner: Omit<WalletRow, 'id'>,
  owner_label: string,
  query: Fields,
): Wallet {
  const wallet = db.wallets.first(owner);
  const { data, meta } = page(wallet ? movementsView(db, wallet.id) : [], query);
  const balance = wallet ? balanceOf(db, wallet.id) : 0;
  return { data: { has_wallet: Boolean(wallet), balance, owner_label, movements: data }, meta };
}
