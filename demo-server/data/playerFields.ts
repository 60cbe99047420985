/*
 * Seeds the configurable parts of a player's profile: labels for four built-in fields, the
 * academy's own custom fields, and one child's answers to some of those. Answers point at their
 * field through `CUSTOM_FIELD`, the same constants that give the fields their ids. Only the
 * answers need the database object, for its clock.
 */
import type { CustomFieldType } from '@/api-client';

import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { CUSTOM_FIELD, PLAYER } from '../ids';

/**
 * `label` is null in all the seeded rows, so a reader has to handle a field without a custom
 * label.
 */
type PlayerFieldLabelRow = Row & { field_key: string; label: string | null; is_visible: boolean };

/**
 * Ids come from the position in the list, so a new key goes at the end to keep the existing ids.
 */
export function seedPlayerFieldLabels(): PlayerFieldLabelRow[] {
  return ['category', 'position', 'dominant_foot', 'nationality'].map((field_key, index) => ({
    id: index + 1,
    field_key,
    label: null,
    is_visible: true,
  }));
}

export type CustomFieldRow = Row & {
  code: string;
  label: string;
  type: CustomFieldType;
  /**
   * Filled for the 'select' field and null for the other types.
   */
  options: string[] | null;
  help_text: string | null;
  sort_order: number;
  is_active: boolean;
};

export function seedCustomFields(): CustomFieldRow[] {
  // The id doubles as the default `sort_order`, so fields sort by their constants and not by their
  // place in the list below, unless an entry overrides it.
  const field = (
    id: number,
    code: string,
    label: string,
    type: CustomFieldType,
    fields: Partial<CustomFieldRow> = {},
  ) => ({
    id,
    code,
    label,
    type,
    options: null,
    help_text: null,
    sort_order: id,
    is_active: true,
    ...fields,
  });
  return [
    field(CUSTOM_FIELD.club, 'club_federat', 'Club federat', 'text', {
      help_text: 'Si juga en algun club els caps de setmana.',
    }),
    field(CUSTOM_FIELD.shoeSize, 'numero_de_peu', 'Número de peu', 'number'),
    field(CUSTOM_FIELD.checkUp, 'revisio_medica', 'Darrera revisió mèdica', 'date'),
    field(CUSTOM_FIELD.goesHome, 'tornada_a_casa', 'Tornada a casa', 'select', {
      options: ['El recull la família', 'Marxa sol/a', 'Amb una altra família'],
    }),
    field(CUSTOM_FIELD.inactive, 'dorsal', 'Dorsal preferit', 'number', { is_active: false }),
  ];
}

/**
 * `value` is text whatever the field's type: a shoe size is stored as '36' and a date as the
 * clock's day string.
 */
type CustomFieldValueRow = Row & { player_id: number; field_id: number; value: string };

/**
 * The answer to the select field repeats one of its options word for word, so rewording that
 * option means changing it here too. The check-up date is counted back from the clock and keeps
 * its distance of 75 days.
 */
export function seedCustomFieldValues({ clock }: Db): CustomFieldValueRow[] {
  return numbered([
    { player_id: PLAYER.pau, field_id: CUSTOM_FIELD.shoeSize, value: '36' },
    { player_id: PLAYER.pau, field_id: CUSTOM_FIELD.checkUp, value: clock.day(-75) },
    { player_id: PLAYER.pau, field_id: CUSTOM_FIELD.goesHome, value: 'El recull la família' },
  ]);
}
