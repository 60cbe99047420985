/*
 * Turns a player's record into the draft that the form edits, and the draft back into a request
 * body with only what differs. `draftOf` fills gaps with empty texts for the controls, while
 * `storedValues` puts the same record in the request's terms. `changedFields` brings the draft
 * into those terms too before it compares them. The extra fields are compared apart, as they are
 * saved by a request of their own.
 */
import type {
  CustomFieldValue,
  DominantFoot,
  PlayerChanges,
  PlayerCustomField,
  PlayerDetail,
} from '@/api-client';
import { t } from '@/i18n';
import { joinFilled } from '@/lib/text';

/**
 * The type, the draft, the stored values and the comparison all follow this list, but a field
 * added here still needs its own row in `ProfileForm`.
 */
const OPTIONAL_TEXTS = [
  'dni',
  'school_cycle',
  'health_card_number',
  'allergies',
  'important_notes',
  'kit_size',
] as const;
export type OptionalText = (typeof OPTIONAL_TEXTS)[number];

export type ProfileText = OptionalText | 'first_name' | 'last_name';

export type ProfileDraft = Record<ProfileText, string> & {
  birth_date: string;
  dominant_foot: DominantFoot | null;
  /** Empty for a school that is not in the list. */
  school_id: string;
  /**
   * Null while none is chosen: `missingFields` then reports it, and `changedFields` leaves it out
   * instead of clearing the stored one.
   */
  gender_id: number | null;
  /** By field id, only the extra fields that the user has touched. */
  customEdits: Record<number, string>;
};

/**
 * The cast restores the keys, which `Object.fromEntries` loses from the type.
 */
export function optionalTexts<Value>(read: (field: OptionalText) => Value) {
  const entries = OPTIONAL_TEXTS.map((field) => [field, read(field)]);
  return Object.fromEntries(entries) as Record<OptionalText, Value>;
}

export function draftOf(player: PlayerDetail): ProfileDraft {
  return {
    first_name: player.first_name ?? '',
    last_name: player.last_name ?? '',
    birth_date: player.birth_date ?? '',
    dominant_foot: player.dominant_foot || null,
    school_id: String(player.school_id ?? ''),
    gender_id: player.gender?.id ?? null,
    ...optionalTexts((field) => player[field] ?? ''),
    customEdits: {},
  };
}

/** The record in the terms of a request's body. */
export function storedValues(player: PlayerDetail): PlayerChanges {
  return {
    first_name: player.first_name,
    last_name: player.last_name,
    birth_date: player.birth_date,
    dominant_foot: player.dominant_foot || null,
    school_id: player.school_id ?? null,
    gender_id: player.gender?.id ?? null,
    ...optionalTexts((field) => player[field] ?? null),
  };
}

export function changedFields(draft: ProfileDraft, stored: PlayerChanges): PlayerChanges {
  // An empty or blank optional text becomes null, as in `storedValues`, so an untouched empty
  // field is no change. School '12' becomes 12 again, and '' becomes null.
  const wanted: PlayerChanges = {
    first_name: draft.first_name.trim(),
    last_name: draft.last_name.trim(),
    birth_date: draft.birth_date,
    dominant_foot: draft.dominant_foot,
    school_id: draft.school_id ? Number(draft.school_id) : null,
    ...(draft.gender_id !== null && { gender_id: draft.gender_id }),
    ...optionalTexts((field) => draft[field].trim() || null),
  };
  // A stored `undefined` differs from every value here, even null; `useProfileEdit` relies on this
  // to send an uncertain field again.
  return Object.fromEntries(
    Object.entries(wanted).filter(
      ([field, value]) => value !== stored[field as keyof PlayerChanges],
    ),
  );
}

export function changedCustomValues(
  { customEdits }: Pick<ProfileDraft, 'customEdits'>,
  fields: readonly Pick<PlayerCustomField, 'field_id' | 'value'>[],
  /** Those whose stored value is no longer certain. */
  sentIds: readonly number[] = [],
): CustomFieldValue[] {
  const storedValue = (id: number) => fields.find((field) => field.field_id === id)?.value ?? null;
  // A stored 'Blue' that was edited and put back is dropped, unless its id is in `sentIds`. Object
  // keys are strings, hence `Number(id)`.
  return Object.entries(customEdits)
    .map(([id, text]) => ({ field_id: Number(id), value: text.trim() ? text : null }))
    .filter(({ field_id, value }) => sentIds.includes(field_id) || value !== storedValue(field_id));
}

/** The labels of the required fields that are still empty; no text when the form can be saved. */
export function missingFields(draft: ProfileDraft): string {
  return joinFilled(', ', [
    !draft.first_name.trim() && t('profile.firstName'),
    !draft.last_name.trim() && t('profile.lastName'),
    !draft.birth_date && t('profile.birthDate'),
    draft.gender_id === null && t('profile.gender'),
  ]);
}
