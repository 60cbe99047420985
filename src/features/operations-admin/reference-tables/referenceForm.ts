import type { TextKey } from '@/i18n';
import { hasStraySeparator, readPlainNumber, zeroIfBlank } from '@/lib/numbers';

type TextField = {
  kind: 'text';
  placeholder: TextKey;
  /** An empty text blocks the save, is left out of the body, or is sent as it is. */
  whenEmpty: 'block' | 'omit' | 'send';
  /** Makes the field multi-line. */
  minHeight?: number;
  /** No automatic capitals or correction. */
  verbatim?: boolean;
  /** The platform's own records keep what this field says. */
  fixedOnSystem?: boolean;
};

type NumberField = {
  kind: 'number';
  placeholder: string;
  whenEmpty: 'zero' | 'omit' | 'clear';
  /** For a new record. */
  initial?: string;
  /** For a record that has no value. */
  assumed?: string;
};

type FlagField = { kind: 'flag'; hint?: TextKey; initial?: boolean; assumed?: boolean };

/** Always required. */
type DateField = { kind: 'date' };

export type ReferenceField<Name extends string = string> = {
  name: Name;
  label: TextKey;
  testID?: string;
} & (TextField | NumberField | FlagField | DateField);

/** One flag for each switch, and one text for every other field. */
export type ReferenceForm = Record<string, string | boolean>;

type Fields = readonly ReferenceField[];

function mapFields<Value>(fields: Fields, valueOf: (field: ReferenceField) => Value) {
  return Object.fromEntries(fields.map((field) => [field.name, valueOf(field)]));
}

export function blankForm(fields: Fields): ReferenceForm {
  return mapFields(fields, (field) => {
    if (field.kind === 'flag') return field.initial ?? false;
    return (field.kind === 'number' && field.initial) || '';
  });
}

export function formOf(fields: Fields, record: Record<string, unknown>): ReferenceForm {
  return mapFields(fields, (field) => {
    const stored = record[field.name];
    if (field.kind === 'flag') return Boolean(stored ?? field.assumed);
    return String(stored ?? (field.kind === 'number' ? field.assumed : null) ?? '');
  });
}

export function textOf(form: ReferenceForm, name: string): string {
  return String(form[name] ?? '');
}

/** Undefined leaves the field out of the body. */
function sentValue(field: ReferenceField, form: ReferenceForm) {
  if (field.kind === 'flag' || field.kind === 'date') return form[field.name];
  const text = textOf(form, field.name);
  if (text === '' && field.whenEmpty === 'omit') return undefined;
  if (field.kind === 'text') return text;
  const typed = readPlainNumber(text);
  return typed.kind === 'blank' && field.whenEmpty === 'clear' ? null : zeroIfBlank(typed);
}

export function referenceBody(fields: Fields, form: ReferenceForm) {
  return mapFields(fields, (field) => sentValue(field, form));
}

/** Where null clears the stored number, any unreadable text would be taken for that wish. */
export function holdsSlip(field: ReferenceField, form: ReferenceForm): boolean {
  if (field.kind !== 'number') return false;
  const text = textOf(form, field.name);
  return field.whenEmpty === 'clear'
    ? readPlainNumber(text).kind === 'unreadable'
    : hasStraySeparator(text);
}

function isMissing(field: ReferenceField, form: ReferenceForm): boolean {
  const required = field.kind === 'date' || (field.kind === 'text' && field.whenEmpty === 'block');
  return required && textOf(form, field.name) === '';
}

export function canSave(fields: Fields, form: ReferenceForm): boolean {
  return !fields.some((field) => isMissing(field, form) || holdsSlip(field, form));
}
