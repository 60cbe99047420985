import type { TextKey } from '@/i18n';

/** The required text that a record goes by. */
export function nameField<Name extends string>(name: Name, placeholder: TextKey) {
  return {
    name,
    kind: 'text',
    label: 'common.name',
    placeholder,
    whenEmpty: 'block',
    fixedOnSystem: true,
  } as const;
}

export function optionalText<Name extends string>(name: Name, label: TextKey) {
  return {
    name,
    kind: 'text',
    label,
    placeholder: 'common.optionalPlaceholder',
    whenEmpty: 'omit',
  } as const;
}

/** A number that is always sent, and that a new record starts with. */
export function numberField<Name extends string>(name: Name, label: TextKey, initial: string) {
  return { name, kind: 'number', label, placeholder: initial, initial, whenEmpty: 'zero' } as const;
}

export const DESCRIPTION = optionalText('description', 'admin.description');
export const SORT_ORDER = numberField('sort_order', 'admin.sortOrder', '0');
export const OPTIONAL_SORT_ORDER = { ...SORT_ORDER, initial: '', whenEmpty: 'omit' } as const;
