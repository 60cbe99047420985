import { readWholeNumber, valueOrNull } from '@/lib/numbers';

/** Null for anything but a whole number other than 0. */
export function parseLeagueAmount(text: string): number | null {
  return valueOrNull(readWholeNumber(text)) || null;
}
