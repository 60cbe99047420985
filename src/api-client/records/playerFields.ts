import { z } from 'zod';

/** A child's value for a field that administration has defined. */
export const PlayerCustomFieldSchema = z.object({
  field_id: z.int().positive(),
  code: z.string(),
  label: z.string(),
  type: z.enum(['text', 'number', 'date', 'select']),
  value: z.string().nullable(),
  sort_order: z.int(),
  options: z.array(z.string()).nullish(),
  help_text: z.string().nullish(),
});
export type PlayerCustomField = z.input<typeof PlayerCustomFieldSchema>;
export type CustomFieldType = PlayerCustomField['type'];

/** A null value clears the field. */
export type CustomFieldValue = Pick<PlayerCustomField, 'field_id' | 'value'>;

export type CustomFieldDefinition = Omit<PlayerCustomField, 'field_id' | 'value'> & {
  id: number;
  is_active: boolean;
  values_count?: number | null;
};

/** How many definitions are active, and how many may be. */
export type CustomFieldsMeta = { actius?: number | null; max?: number | null };

export type CustomFieldBody = {
  label: string;
  /** Read as `type`, written as `field_type`. */
  field_type: CustomFieldType;
  sort_order: number | null;
  is_active: boolean;
  help_text?: string | null;
  options?: string[];
};

/** The renaming or hiding of a standard profile field, as administration edits it. */
export type PlayerFieldLabel = { field_key: string; label?: string | null; is_visible: boolean };
export type PlayerFieldLabelBody = Omit<PlayerFieldLabel, 'field_key'>;

/** The same by field key, as families read it. What is missing is visible, under its own label. */
export type PlayerFieldLabelMap = Partial<
  Record<string, { label?: string | null; visible?: boolean | null }>
>;
