import type { SelectOption } from '@/ui';

type Lookup = { id: number } & ({ label: string } | { name: string } | { full_name: string });

function labelOf(row: Lookup): string {
  if ('label' in row) return row.label;
  return 'name' in row ? row.name : row.full_name;
}

/** Rows of a lookup as the options of a select or of a row of chips. */
export function optionsOf(rows: readonly Lookup[] = []): SelectOption<number>[] {
  return rows.map((row) => ({ value: row.id, label: labelOf(row) }));
}

// A select that can choose nothing holds the id as text, and the empty text for none.

export function idText(record: { id: number } | null | undefined): string {
  return String(record?.id ?? '');
}

export function idOrNull(text: string): number | null {
  return text === '' ? null : Number(text);
}

/** With `noneLabel`, the first option chooses nothing. */
export function idOptions(rows: readonly Lookup[] = [], noneLabel?: string): SelectOption[] {
  const options = rows.map((row) => ({ value: idText(row), label: labelOf(row) }));
  return noneLabel ? [{ value: '', label: noneLabel }, ...options] : options;
}
