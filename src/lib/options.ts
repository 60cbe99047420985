type Identified = { id: number };
type Lookup = Identified & {
  label?: string | null;
  name?: string | null;
  full_name?: string | null;
};

function nameOf(row: Lookup): string {
  return row.label ?? row.name ?? row.full_name ?? '';
}

/** The rows of a lookup as the options of a select or of a row of chips. */
export function optionsOf(rows: readonly Lookup[] = []) {
  return rows.map((row) => ({ value: row.id, label: nameOf(row) }));
}

/** A select that can choose nothing holds the id as text, and the empty text for none. */
export function idText(record: Identified | null | undefined): string {
  return String(record?.id ?? '');
}

export function idOrNull(text: string): number | null {
  return text === '' ? null : Number(text);
}

/** The options of a select that holds the id as text. */
export function idOptions<Item extends Identified>(
  items: readonly Item[] | undefined,
  labelOf: (item: Item) => string | null | undefined,
) {
  return (items ?? []).map((item) => ({ value: idText(item), label: labelOf(item) ?? '' }));
}

/** `idOptions` for the rows of a lookup. With `noneLabel`, the first option chooses nothing. */
export function lookupOptions(rows: readonly Lookup[] | undefined, noneLabel?: string) {
  const options = idOptions(rows, nameOf);
  return noneLabel ? [{ value: '', label: noneLabel }, ...options] : options;
}
