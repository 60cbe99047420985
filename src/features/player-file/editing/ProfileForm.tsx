/*
 * Draws the edit form of a player's profile from the state that `useProfileEdit` holds, and keeps
 * none of its own. The controls read from `form` and report an edit through `change`, naming just
 * the fields they touch. The foot checks the same draft to decide whether it can be saved. The
 * extra fields come from a query of their own, so they alone stand inside `UntilFilled`.
 */
import { GenderChoice, SchoolSelect } from '@/features/sign-in';
import { t } from '@/i18n';
import {
  Button,
  ChipChoice,
  Column,
  DatePicker,
  ErrorLine,
  Field,
  Input,
  Row,
  Text,
  UntilFilled,
  type InputProps,
} from '@/ui';

import { CustomFieldControl } from './CustomFieldControl';
import { missingFields, type ProfileText } from './profileChanges';
import type { ProfileEdit } from './useProfileEdit';

/**
 * Without `as const` the values would widen to `string`, and a chosen chip would no longer fit the
 * type of `dominant_foot`. The labels are translated once, when the module loads.
 */
const FOOT_OPTIONS = (['left', 'right', 'both'] as const).map((value) => ({
  value,
  label: t(`dominantFoot.${value}`),
}));

/**
 * `name` is limited to the text keys of the draft, so `form[name]` is a string that an `Input` can
 * show.
 */
type TextField = InputProps & { name: ProfileText; label: string };

const NAME_FIELDS: TextField[] = [
  {
    name: 'first_name',
    label: t('profile.firstName'),
    autoCapitalize: 'words',
    testID: 'edit-player-first-name',
  },
  {
    name: 'last_name',
    label: t('profile.lastName'),
    autoCapitalize: 'words',
    testID: 'edit-player-last-name',
  },
];

/**
 * `missingFields` looks at none of these, so they can stay empty; `changedFields` sends a text
 * that was cleared as null.
 */
const OPTIONAL_FIELDS: TextField[] = [
  {
    name: 'dni',
    label: t('onboarding.createPlayer.dni'),
    placeholder: t('onboarding.createPlayer.dniPlaceholder'),
    autoCapitalize: 'characters',
    autoCorrect: false,
    testID: 'edit-player-dni',
  },
  {
    name: 'school_cycle',
    label: t('onboarding.createPlayer.schoolCycle'),
    placeholder: t('onboarding.createPlayer.schoolCyclePlaceholder'),
  },
  {
    name: 'kit_size',
    label: t('profile.kitSize'),
    placeholder: t('profile.kitSizePlaceholder'),
    autoCapitalize: 'characters',
    testID: 'edit-player-kit-size',
  },
  {
    name: 'health_card_number',
    label: t('profile.healthCard'),
    placeholder: t('profile.healthCardPlaceholder'),
    testID: 'edit-player-health-card',
  },
  {
    name: 'allergies',
    label: t('profile.allergies'),
    placeholder: t('profile.allergiesPlaceholder'),
    multiline: true,
    testID: 'edit-player-allergies',
  },
  {
    name: 'important_notes',
    label: t('onboarding.createPlayer.importantNotes'),
    placeholder: t('onboarding.createPlayer.importantNotesPlaceholder'),
    multiline: true,
    testID: 'edit-player-important-notes',
  },
];

export function ProfileForm({ editing }: { editing: ProfileEdit }) {
  const { form, custom, change } = editing;

  // The computed key makes one function serve all text fields: typing M as the kit size calls
  // `change({ kit_size: 'M' })`. The rest of the entry is spread last, so a `value` or
  // `onChangeText` in it would replace the ones given here.
  const textField = ({ name, label, ...input }: TextField) => (
    <Field inline key={name} label={label}>
      <Input value={form[name]} onChangeText={(text) => change({ [name]: text })} {...input} />
    </Field>
  );

  // An extra field shows the user's edit, else the stored value, else an empty text. An edit to an
  // empty text still counts with `??`: a stored 42 that was cleared stays cleared, where `||`
  // would bring it back. Each edit is laid over a copy of `customEdits`, which keeps those of the
  // other extra fields.
  return (
    <Column gap="lg" pad="lg">
      {NAME_FIELDS.map(textField)}
      <Field inline label={t('profile.birthDate')}>
        <DatePicker value={form.birth_date} onChange={(birth_date) => change({ birth_date })} />
      </Field>
      <Field inline label={t('profile.gender')} hint={t('onboarding.createPlayer.genderHint')}>
        <GenderChoice value={form.gender_id} onChange={(gender_id) => change({ gender_id })} />
      </Field>
      <Field inline label={t('profile.dominantFoot')}>
        <ChipChoice
          size="sm"
          options={FOOT_OPTIONS}
          value={form.dominant_foot}
          onChange={(dominant_foot) => change({ dominant_foot })}
          onClear={() => change({ dominant_foot: null })}
        />
      </Field>
      <Field inline label={t('profile.school')}>
        <SchoolSelect value={form.school_id} onChange={(school_id) => change({ school_id })} />
      </Field>
      {OPTIONAL_FIELDS.map(textField)}
      <UntilFilled filling={custom.filling}>
        {custom.fields.map((field) => (
          <Field inline key={field.field_id} label={field.label} hint={field.help_text}>
            <CustomFieldControl
              field={field}
              value={form.customEdits[field.field_id] ?? field.value ?? ''}
              onChange={(text) =>
                change({ customEdits: { ...form.customEdits, [field.field_id]: text } })
              }
            />
          </Field>
        ))}
      </UntilFilled>
      <FormFoot {...editing} />
    </Column>
  );
}

function FormFoot({ form, error, isSaving, cancel, saveEdit }: ProfileEdit) {
  // The joined labels are both the hint and the switch: an empty text hides the hint and enables
  // saving. As they are worked out on each render, the hint shrinks while the user fills in the
  // fields.
  const missing = missingFields(form);

  return (
    <Column gap="md">
      {missing ? (
        <Text variant="small" tone="danger" testID="edit-player-missing-hint">
          {t('profile.editMissingRequired', { camps: missing })}
        </Text>
      ) : null}
      {error ? <ErrorLine>{error}</ErrorLine> : null}
      <Row reflow>
        <Button flex variant="outline" onPress={cancel}>
          {t('common.cancel')}
        </Button>
        <Button flex disabled={missing !== ''} loading={isSaving} onPress={saveEdit}>
          {t('common.save')}
        </Button>
      </Row>
    </Column>
  );
}
