/*
 * Holds the rules behind both tabs as functions without state, which the hooks and components
 * call. For own fields they turn a served record into form text and back into a request body, and
 * decide when the type is settled and a save allowed. For built-in fields they lay edits over the
 * loaded labels and pick out the rows that really differ.
 */
import type {
  CustomFieldBody,
  CustomFieldDefinition,
  CustomFieldsMeta,
  CustomFieldType,
  PlayerFieldLabel,
} from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { hasStraySeparator, readPlainNumber, zeroIfBlank } from '@/lib/numbers';

export const FIELD_TYPES: CustomFieldType[] = ['text', 'number', 'date', 'select'];

export const EMPTY_FIELD_FORM = {
  label: '',
  field_type: 'text' as CustomFieldType,
  /** One for each line. */
  options: '',
  help_text: '',
  sort_order: '0',
  is_active: true,
};

type FieldForm = typeof EMPTY_FIELD_FORM;

export function fieldForm(field: CustomFieldDefinition): FieldForm {
  return {
    label: field.label ?? '',
    field_type: field.type,
    options: (field.options ?? []).join('\n'),
    help_text: field.help_text ?? '',
    sort_order: String(field.sort_order ?? 0),
    is_active: Boolean(field.is_active),
  };
}

/** Once players have values in a field, its type is settled, whatever was chosen until then. */
export function isTypeLocked(field: CustomFieldDefinition | null): field is CustomFieldDefinition {
  return (field?.values_count ?? 0) > 0;
}

export function withSettledType(form: FieldForm, field: CustomFieldDefinition | null): FieldForm {
  // Without a lock the same form object is returned, untouched.
  return isTypeLocked(field) ? { ...form, field_type: field.type } : form;
}

/**
 * Blank lines are dropped and the rest trimmed: ' S \n\nM' gives S and M, and ' \n\n' gives an
 * empty list.
 */
function optionsOf({ options }: FieldForm): string[] {
  return options
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean);
}

export function fieldBody(form: FieldForm): CustomFieldBody {
  // The spread has to come first, since the two keys after it replace the form's text with a
  // number and a list.
  return {
    ...form,
    sort_order: zeroIfBlank(readPlainNumber(form.sort_order)),
    options: form.field_type === 'select' ? optionsOf(form) : undefined,
  };
}

export function canSaveField(form: FieldForm): boolean {
  if (hasStraySeparator(form.sort_order)) return false;
  // Counts the cleaned options, so a list field holding only blank lines cannot be saved.
  return form.label !== '' && (form.field_type !== 'select' || optionsOf(form).length > 0);
}

/** How many fields are active and may be, once the server has said so. */
export function capacityOf(meta: CustomFieldsMeta | undefined) {
  const { actius: count, max } = meta ?? {};
  if (typeof count !== 'number' || typeof max !== 'number') return null;
  // With 6 active of 6 the cap is reached; 5 of 6 leaves room.
  return { count, max, isFull: count >= max };
}

const FACTORY_NAMES = new Map<string, TextKey>([
  ['category', 'profile.category'],
  ['position', 'profile.position'],
  ['dominant_foot', 'profile.dominantFoot'],
  ['nationality', 'profile.nationality'],
]);

export function nomDeFabrica(fieldKey: string): string {
  const name = FACTORY_NAMES.get(fieldKey);
  // A key without an entry, such as height, is shown as it is.
  return name ? t(name) : fieldKey;
}

export type LabelValue = { label: string; is_visible: boolean };
export type LabelEdits = ReadonlyMap<string, LabelValue>;

/**
 * A null label becomes an empty string, so typing a label and clearing it again counts as no
 * change.
 */
function loadedValue(row: PlayerFieldLabel): LabelValue {
  return { label: row.label ?? '', is_visible: Boolean(row.is_visible) };
}

export function currentValue(row: PlayerFieldLabel, edits: LabelEdits): LabelValue {
  return edits.get(row.field_key) ?? loadedValue(row);
}

export function changedRows(rows: PlayerFieldLabel[], edits: LabelEdits): PlayerFieldLabel[] {
  return rows.filter((row) => {
    const [loaded, current] = [loadedValue(row), currentValue(row, edits)];
    return current.label !== loaded.label || current.is_visible !== loaded.is_visible;
  });
}
