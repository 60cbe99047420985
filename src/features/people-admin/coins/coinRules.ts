import type { CoinMovementResult, CoinReason, PlayerCoinsBody } from '@/api-client';
import { t } from '@/i18n';
import { readPlainNumber, signedDiff, valueOrNull } from '@/lib/numbers';

export const COIN_PRESETS = [5, 10, 15, 30] as const;

export type CoinDraft = { amount: string; reasonId: number | null; note: string };

export const BLANK_COIN_DRAFT: CoinDraft = { amount: '', reasonId: null, note: '' };

/** A reason with a usual amount replaces whatever was typed. */
export function withReason(
  draft: CoinDraft,
  { id, default_amount }: Pick<CoinReason, 'id' | 'default_amount'>,
): CoinDraft {
  return { ...draft, reasonId: id, amount: String(default_amount ?? draft.amount) };
}

/** Null until the amount is a number other than 0. Coins take no decimal comma. */
export function coinsBody({ amount: text, reasonId, note }: CoinDraft): PlayerCoinsBody | null {
  const amount = valueOrNull(readPlainNumber(text));
  if (!amount) return null;
  return { amount, reason_id: reasonId ?? undefined, observations: note || undefined };
}

/** The server takes no more than the wallet holds. */
function importAplicat(requested: number, applied: number) {
  const faltaven = Math.max(0, Math.abs(requested) - Math.abs(applied));
  return { retallat: faltaven > 0, faltaven };
}

export function appliedMessage(
  requested: number,
  result: CoinMovementResult | null,
  name: string | null | undefined,
): string {
  const applied = result?.amount ?? 0;
  const { retallat, faltaven } = importAplicat(requested, applied);
  return t(retallat ? 'coins.admin.doneBodyRetallat' : 'coins.admin.doneBody', {
    amount: signedDiff(applied),
    name: name ?? '',
    balance: result?.balance_after ?? 0,
    demanat: Math.abs(requested),
    amount_abs: Math.abs(applied),
    faltaven,
  });
}
