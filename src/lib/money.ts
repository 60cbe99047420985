import { readAmount, type TypedNumber, withDecimalComma } from './numbers';

/** "12,50", for texts that bring their own currency sign. */
export function formatAmount(cents: number | null | undefined): string {
  return cents == null ? '' : withDecimalComma(cents / 100, 2);
}

/** "12,50 €" */
export function formatEuros(cents: number | null | undefined): string {
  return cents == null ? '' : `${formatAmount(cents)} €`;
}

/** An amount as the starting text of a field: "12,5", "10". */
export function centsToEurInput(cents: number | null | undefined): string {
  return cents == null ? '' : withDecimalComma(cents / 100);
}

/** Reads typed euros as whole cents. No amount is negative, so a negative one is unreadable. */
export function readCents(euros: string | null | undefined): TypedNumber {
  const typed = readAmount(euros);
  if (typed.kind !== 'number') return typed;
  const cents = Math.round(typed.value * 100);
  return typed.value >= 0 && Number.isSafeInteger(cents)
    ? { kind: 'number', value: cents }
    : { kind: 'unreadable' };
}
