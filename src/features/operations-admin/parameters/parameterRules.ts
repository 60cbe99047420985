/*
 * Translates between stored parameter values and what the rows edit. `editorFor` picks the row,
 * `monthsOf`, `partsOf` and `cellsOf` turn a stored value into a draft, and `inputValue`,
 * `splitValue` and `scaleValue` turn typed text back, with null meaning that nothing may be saved.
 */
import type { ConfigParameter, ConfigValueType, JsonValue } from '@/api-client';
import { tCode } from '@/i18n';
import { toggled } from '@/lib/collections';
import { readAmount, readNumber, valueOrNull } from '@/lib/numbers';

export type Editor = 'switch' | 'months' | 'split' | 'scale' | 'readOnly' | 'input';

/** What is typed for each part of a split, in the stored order. */
export type PartText = { name: string; text: string };

export function parameterLabel(key: string): string {
  return tCode('adminParams.keys', `${key}.label`, key);
}

export function parameterUnit(key: string): string {
  return tCode('adminParams.keys', `${key}.unit`, '');
}

/**
 * An empty list is refused, so `[]` and, through `isNumberMap`, `{}` end up read-only instead of
 * as an editor without fields.
 */
function isNumberList(value: unknown): value is number[] {
  return Array.isArray(value) && value.length > 0 && value.every((n) => typeof n === 'number');
}

function isNumberMap(value: JsonValue): value is Record<string, number> {
  const isMap = typeof value === 'object' && value !== null && !Array.isArray(value);
  return isMap && isNumberList(Object.values(value));
}

/**
 * The order matters: a boolean is a switch whatever its key, and the pause months are recognised
 * by key before the type is looked at.
 */
export function editorFor({ param_key, value_type, value }: ConfigParameter): Editor {
  if (value_type === 'bool') return 'switch';
  if (param_key === 'season_pause_months') return 'months';
  if (value_type !== 'json') return 'input';
  if (isNumberMap(value)) return 'split';
  return isNumberList(value) ? 'scale' : 'readOnly';
}

export function isNumeric(type: ConfigValueType): boolean {
  return type === 'int' || type === 'decimal';
}

function numberIn(text: string): number | null {
  return valueOrNull(readNumber(text));
}

/** Null when the text cannot be saved, as in the other readers below. */
export function inputValue(type: ConfigValueType, text: string): string | number | null {
  if (type === 'decimal') return numberIn(text);
  if (type !== 'int') return text;
  const number = valueOrNull(readAmount(text));
  // Null and 0 pass through unchanged. `Math.round` takes halves upwards, so "1,5" gives 2 and
  // "-2.5" gives -2.
  return number && Math.round(number);
}

export function monthsOf(value: JsonValue): number[] {
  return Array.isArray(value) ? value.map(Number) : [];
}

export function withMonthToggled(months: number[], month: number): number[] {
  const next = toggled(months, month);
  // Only an added month can break the order, so a removal needs no sorting.
  return next.includes(month) ? next.sort((a, b) => a - b) : next;
}

export function partsOf(value: JsonValue): PartText[] {
  if (!isNumberMap(value)) return [];
  return Object.entries(value).map(([name, share]) => ({ name, text: String(share) }));
}

export function splitTotal(parts: PartText[]): number {
  // A text that cannot be read counts as 0, so there is a total to show while somebody is typing.
  return parts.reduce((total, { text }) => total + (numberIn(text) ?? 0), 0);
}

/**
 * One unreadable or negative part refuses the whole split. The total is not checked: 60 and 30 are
 * saved as they are.
 */
export function splitValue(parts: PartText[]): Record<string, number> | null {
  const shares: Record<string, number> = {};
  for (const { name, text } of parts) {
    const share = numberIn(text);
    if (share === null || share < 0) return null;
    shares[name] = share;
  }
  return shares;
}

export function cellsOf(value: JsonValue): string[] {
  return isNumberList(value) ? value.map(String) : [];
}

/** The coins for each place of the standings. Every other scale holds percentages. */
export function holdsCoins(key: string): boolean {
  return key === 'standing_reward_scale';
}

export function scaleValue(key: string, cells: string[]): number[] | null {
  const read = holdsCoins(key) ? readAmount : readNumber;
  const numbers = cells.map((text) => valueOrNull(read(text)));
  // A cell that cannot be read is null here and makes the whole scale null. Negative numbers are
  // accepted.
  return isNumberList(numbers) ? numbers : null;
}
