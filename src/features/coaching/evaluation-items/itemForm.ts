/*
 * Converts between an evaluation item and the text fields of its form, and decides when the form
 * can be saved.
 */
import type { EvaluationGroup, EvaluationItem, EvaluationItemBody } from '@/api-client';
import { hasStraySeparator, readPlainNumber, zeroIfBlank } from '@/lib/numbers';

export type ItemForm = {
  label: string;
  description: string;
  group: EvaluationGroup;
  /**
   * Kept as text so that a blank or half-typed number can stay in the field; it is read as a
   * number only on saving.
   */
  sortOrder: string;
  isActive: boolean;
};

export const BLANK_ITEM: ItemForm = {
  label: '',
  description: '',
  group: 'physical',
  sortOrder: '0',
  isActive: true,
};

export function itemToForm(item: EvaluationItem): ItemForm {
  return {
    label: item.label ?? '',
    description: item.description ?? '',
    group: item.group,
    sortOrder: String(item.sort_order ?? ''),
    isActive: Boolean(item.is_active),
  };
}

/**
 * A blank sort order passes, because formToPayload turns it into 0.
 */
export function canSaveItem({ label, sortOrder }: ItemForm): boolean {
  return label !== '' && !hasStraySeparator(sortOrder);
}

/** The endpoint leaves the group out of an update. */
export function formToPayload(form: ItemForm): EvaluationItemBody {
  return {
    label: form.label,
    sort_order: zeroIfBlank(readPlainNumber(form.sortOrder)),
    is_active: form.isActive,
    description: form.description,
    group: form.group,
  };
}
