/** Ignores capitals and the blanks around the search text. Accents count. */
export function searchByName<Item extends { name?: string | null }>(
  items: Item[],
  search: string,
): Item[] {
  const wanted = search.trim().toLowerCase();
  return items.filter((item) => (item.name ?? '').toLowerCase().includes(wanted));
}
