export type KeyFilters = Readonly<Record<string, unknown>>;
export type CacheKey = readonly [family: string, ...elements: unknown[]];

/**
 * A factory of cache keys. Trailing arguments that are absent are left out (0 and false are
 * not absent), so the shorter key begins every longer one and invalidates them all.
 */
export function keyFamily<Elements extends unknown[] = []>(family: string) {
  return (...elements: Partial<Elements>): CacheKey => {
    let length = elements.length;
    while (length > 0 && elements[length - 1] == null) length -= 1;
    return [family, ...elements.slice(0, length)];
  };
}
