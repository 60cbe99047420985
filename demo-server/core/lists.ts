import type { Fields } from './fields';
import { fold } from './text';

const DEFAULT_PAGE_SIZE = 20;

/** The rows whose text holds every word of the query's `search`, ignoring case and accents. */
export function search<R>(rows: R[], query: Fields, textOf: (row: R) => string, key = 'search') {
  const words = fold(query.optionalText(key) ?? '').split(/\s+/);
  return rows.filter((row) => words.every((word) => fold(textOf(row)).includes(word)));
}

/** The page that the query's `limit` and `offset` ask for. */
export function page<R>(rows: R[], query: Fields) {
  const limit = Math.max(1, query.optionalInt('limit') ?? DEFAULT_PAGE_SIZE);
  const offset = Math.max(0, query.optionalInt('offset') ?? 0);
  return {
    data: rows.slice(offset, offset + limit),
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
