import type { SelectOption } from '@/ui';

// A select holds a record's id as text, and the empty text for none.

export function idText(record: { id: number } | null | undefined): string {
  return String(record?.id ?? '');
}

export function idOrNull(text: string): number | null {
  return text === '' ? null : Number(text);
}

type Choosable = { id: number } & ({ label: string } | { name: string });

/** With `noneLabel`, the first option chooses nothing. */
export function idOptions(records: readonly Choosable[] = [], noneLabel?: string): SelectOption[] {
  const options = records.map((record) => ({
    value: idText(record),
    label: 'label' in record ? record.label : record.name,
  }));
  return noneLabel ? [{ value: '', label: noneLabel }, ...options] : options;
}
