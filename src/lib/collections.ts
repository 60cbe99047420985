/** Groups in order of first appearance, each keeping the order of its items. */
export function groupBy<Item, Key>(
  items: readonly Item[],
  keyOf: (item: Item) => Key,
): Map<Key, Item[]> {
  const groups = new Map<Key, Item[]>();
  for (const item of items) {
    const key = keyOf(item);
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return groups;
}

/** Plain text order, which is also the order in time of dates, times and codes as the server writes them. */
export function compareText(a: string, b: string): number {
  if (a === b) return 0;
  return a < b ? -1 : 1;
}

/** Takes an item out of a selection, or adds it at the end while there is room. */
export function toggled<Item>(selection: readonly Item[], item: Item, max = Infinity): Item[] {
  if (selection.includes(item)) return selection.filter((other) => other !== item);
  return selection.length < max ? [...selection, item] : [...selection];
}

/** A copy ordered by a date as the server writes it. Items of one date keep their order. */
export function newestFirst<Item>(
  items: readonly Item[],
  dateOf: (item: Item) => string | null | undefined,
): Item[] {
  return [...items].sort((a, b) => compareText(dateOf(b) ?? '', dateOf(a) ?? ''));
}

/** The first item of each key, in the order of the list. */
export function uniqueBy<Item>(items: readonly Item[], keyOf: (item: Item) => unknown): Item[] {
  const keys = items.map(keyOf);
  return items.filter((item, index) => keys.indexOf(keyOf(item)) === index);
}

/** The row as `rows` now hold it. */
export function withSameId<Row extends { id: number }>(rows: readonly Row[], known: Row) {
  return rows.find(({ id }) => id === known.id);
}
