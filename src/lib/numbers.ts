/** An empty field often means "no limit", which a typing slip must never be taken for. */
export type TypedNumber =
  | { kind: 'blank' }
  | { kind: 'unreadable' }
  | { kind: 'number'; value: number };

const DECIMAL = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;
const THOUSANDS = /^[+-]?[1-9]\d{0,2}(\.\d{3})+$/;

/** For a field that takes a decimal comma as well as a point, such as a percentage. */
export function readNumber(text: string | null | undefined): TypedNumber {
  const written = (text ?? '').trim().replace(',', '.');
  if (!written) return { kind: 'blank' };
  const value = Number(written);
  return DECIMAL.test(written) && Number.isFinite(value)
    ? { kind: 'number', value }
    : { kind: 'unreadable' };
}

/** "1.000" is how a thousand is written here, and must not be read as 1. */
function hasThousandsPoint(text: string): boolean {
  return THOUSANDS.test(text.trim());
}

/** As `readNumber`, for money and coins: whoever types "1.000" must not be taken to mean 1. */
export function readAmount(text: string | null | undefined): TypedNumber {
  return hasThousandsPoint(text ?? '') ? { kind: 'unreadable' } : readNumber(text);
}

/** In a count, a comma or a thousands point is a slip that holds the form back. */
export function hasStraySeparator(text: string): boolean {
  return text.includes(',') || hasThousandsPoint(text);
}

/** For a count, such as an amount of coins, a number of hours or a year. */
export function readPlainNumber(text: string): TypedNumber {
  return hasStraySeparator(text) ? { kind: 'unreadable' } : readNumber(text);
}

/** For a count whose fractions are not left to the server to refuse. "12.0" is 12. */
export function readWholeNumber(text: string): TypedNumber {
  const typed = readPlainNumber(text);
  return typed.kind === 'number' && !Number.isSafeInteger(typed.value)
    ? { kind: 'unreadable' }
    : typed;
}

/** For callers to whom a blank and an unreadable text are the same. */
export function valueOrNull(typed: TypedNumber): number | null {
  return typed.kind === 'number' ? typed.value : null;
}

/** For a field whose value the server judges: a blank counts as 0, and an unreadable text is null. */
export function zeroIfBlank(typed: TypedNumber): number | null {
  return typed.kind === 'blank' ? 0 : valueOrNull(typed);
}

export function clamp(value: number, min: number, max: number): number {
  return Math.min(max, Math.max(min, value));
}

export function sum(values: readonly number[]): number {
  return values.reduce((total, value) => total + value, 0);
}

/** "07" for 7. */
export function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}

export function roundToTenth(value: number): number {
  return Math.round(value * 10) / 10;
}

/** With that many decimals, or else with as few as the number needs. */
export function withDecimalComma(value: number, decimals?: number): string {
  return (decimals === undefined ? String(value) : value.toFixed(decimals)).replace('.', ',');
}

/** "+3", "0" or "-2", as goal differences and coin movements are written. */
export function signedDiff(value: number | null | undefined): string {
  return Number(value) > 0 ? `+${value}` : String(value ?? '');
}
