/*
 * Draws the text inputs of a player's record from a fixed table, then one control per field that
 * the academy has defined. The inputs hold no value of their own: they read it from `form` and
 * hand what is typed to `change` as a partial edit. A fixed field writes its own key, while an
 * academy field writes into the shared `customEdits` map.
 */
import { CustomFieldControl, type OptionalText } from '@/features/player-file';
import { t } from '@/i18n';
import { Field, Input, type InputProps, UntilFilled } from '@/ui';

import type { ProfileFieldsProps } from './useProfileForm';

const SEVERAL_LINES = { multiline: true, minHeight: 64, maxHeight: 120 };

/**
 * The order here is the order on screen. What is left of an entry without `field` and `label` is
 * spread on its Input, before `value` and `onChangeText`, so an entry cannot override those two.
 */
const TEXT_FIELDS: (InputProps & { field: OptionalText; label: string })[] = [
  {
    field: 'dni',
    label: t('onboarding.createPlayer.dni'),
    placeholder: t('onboarding.createPlayer.dniPlaceholder'),
    autoCapitalize: 'characters',
    testID: 'admin-edit-dni',
  },
  {
    field: 'school_cycle',
    label: t('onboarding.createPlayer.schoolCycle'),
    placeholder: t('onboarding.createPlayer.schoolCyclePlaceholder'),
  },
  {
    field: 'health_card_number',
    label: t('profile.healthCard'),
    autoCapitalize: 'characters',
    testID: 'admin-edit-health-card',
  },
  {
    field: 'allergies',
    label: t('profile.allergies'),
    ...SEVERAL_LINES,
    testID: 'admin-edit-allergies',
  },
  {
    field: 'important_notes',
    label: t('onboarding.createPlayer.importantNotes'),
    ...SEVERAL_LINES,
    testID: 'admin-edit-important-notes',
  },
  {
    field: 'kit_size',
    label: t('profile.kitSize'),
    placeholder: t('profile.kitSizePlaceholder'),
    testID: 'admin-edit-kit-size',
  },
];

/** The typed data of the record, then the fields that the academy has added to it. */
export function RecordFields({ form, change, sources: { custom } }: ProfileFieldsProps) {
  // One id serves both lists. With no academy fields it is 'kit_size'; with fields 4 and 9 it is
  // 9, which no text field matches, so `last` falls on the bottom row alone.
  const lastField = custom.fields.at(-1)?.field_id ?? TEXT_FIELDS.at(-1)?.field;

  // An edit wins through `??`, so a field emptied to '' stays empty instead of showing
  // `field.value` again. `customEdits` is copied whole because a change replaces the map, and the
  // other edits would be lost.
  return (
    <>
      {TEXT_FIELDS.map(({ field, label, ...input }) => (
        <Field key={field} label={label} last={field === lastField}>
          <Input
            {...input}
            value={form[field]}
            onChangeText={(text) => change({ [field]: text })}
          />
        </Field>
      ))}
      <UntilFilled filling={custom.filling}>
        {custom.fields.map((field, index) => (
          <Field
            key={field.field_id ?? index}
            label={field.label}
            hint={field.help_text}
            last={field.field_id === lastField}
          >
            <CustomFieldControl
              field={field}
              value={form.customEdits[field.field_id] ?? field.value ?? ''}
              onChange={(text) =>
                change({ customEdits: { ...form.customEdits, [field.field_id]: text } })
              }
              testIDPrefix="admin-edit-custom"
            />
          </Field>
        ))}
      </UntilFilled>
    </>
  );
}
