import type { Fields } from './fields';

const DEFAULT_PAGE_SIZE = 20;

function fold(text: string): string {
  return text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();
}

export function slugOf(text: string): string {
  return (fold(text).match(/[a-z0-9]+/g) ?? []).join('-');
}

/** The rows whose text holds every word of the query's `search`, ignoring case and accents. */
export function search<R>(rows: R[], query: Fields, textOf: (row: R) => string, key = 'search') {
  const words = fold(query.optionalText(key) ?? '').split(/\s+/);
  return rows.filter((row) => words.every((word) => fold(textOf(row)).includes(word)));
}

/** The page that the query's `limit` and `offset` ask for, with each row put through `view`. */
export function page<R, View>(rows: R[], query: Fields, view: (row: R) => View) {
  const limit = Math.max(1, query.optionalInt('limit') ?? DEFAULT_PAGE_SIZE);
  const offset = Math.max(0, query.optionalInt('offset') ?? 0);
  return {
    data: rows.slice(offset, offset + limit).map(view),
    meta: { total: rows.length, limit, offset },
  };
}

/** A sorted copy. Texts are compared without case or accents. */
export function sortBy<R>(rows: R[], keyOf: (row: R) => string | number): R[] {
  return rows
    .map((row) => {
      const key = keyOf(row);
      return { row, key: typeof key === 'string' ? fold(key) : key };
    })
    .sort((a, b) => Number(a.key > b.key) - Number(a.key < b.key))
    .map(({ row }) => row);
}

/** By `sort_order` where the rows have one, else as they came. */
export function inOrder<R extends object>(rows: R[]): R[] {
  return sortBy(rows, (row) => ('sort_order' in row ? Number(row.sort_order) : 0));
}
