import { readAmount, valueOrNull } from '@/lib/numbers';

/** Null for anything but a whole number other than 0. A decimal comma is taken: "12,0" is 12. */
export function parseLeagueAmount(text: string): number | null {
  const amount = valueOrNull(readAmount(text));
  return amount && Number.isSafeInteger(amount) ? amount : null;
}
