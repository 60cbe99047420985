/*
 * Draws the inputs for a child's details as a controlled form: the values come from `form`, and
 * each edit leaves through `onChange`. Nothing is trimmed, checked or converted here; the rules in
 * childFormRules decide whether the form is complete and turn it into the request body. The gender
 * and school pickers load their own options, so this component needs no lookup data from its
 * parent.
 */
import { t } from '@/i18n';
import { Card, DatePicker, Field, Input } from '@/ui';

import { GenderChoice, RelationshipChoice, SchoolSelect } from './childChoices';
import type { ChildForm } from './childFormRules';

/**
 * A change holds just the edited key, such as `{ schoolCycle: '3r' }`, so the receiver must merge
 * it over the current form. Replacing the form with it would lose the other fields.
 */
type Props = { form: ChildForm; onChange: (changes: Partial<ChildForm>) => void };

/**
 * The names, the birth date and the gender must be filled before the form can be sent. The
 * relationship has a starting value, and the remaining fields may stay blank. Autocorrect is off
 * for `dni`, since a keyboard that "corrects" an identifier would change what is sent.
 */
export function ChildFields({ form, onChange }: Props) {
  return (
    <Card gap="lg">
      <Field inline label={t('profile.firstName')}>
        <Input
          testID="input-player-first-name"
          value={form.firstName}
          onChangeText={(firstName) => onChange({ firstName })}
          placeholder={t('profile.firstName')}
          autoCapitalize="words"
        />
      </Field>
      <Field inline label={t('profile.lastName')}>
        <Input
          testID="input-player-last-name"
          value={form.lastName}
          onChangeText={(lastName) => onChange({ lastName })}
          placeholder={t('profile.lastName')}
          autoCapitalize="words"
        />
      </Field>
      <Field inline label={t('profile.birthDate')}>
        <DatePicker
          testID="input-player-birth-date"
          value={form.birthDate}
          onChange={(birthDate) => onChange({ birthDate })}
        />
      </Field>
      <Field inline label={t('profile.gender')} hint={t('onboarding.createPlayer.genderHint')}>
        <GenderChoice value={form.genderId} onChange={(genderId) => onChange({ genderId })} />
      </Field>
      <Field inline label={t('onboarding.createPlayer.relationship')}>
        <RelationshipChoice
          value={form.relationship}
          onChange={(relationship) => onChange({ relationship })}
        />
      </Field>
      <Field inline label={t('onboarding.createPlayer.dni')}>
        <Input
          testID="input-player-dni"
          value={form.dni}
          onChangeText={(dni) => onChange({ dni })}
          placeholder={t('onboarding.createPlayer.dniPlaceholder')}
          autoCapitalize="characters"
          autoCorrect={false}
        />
      </Field>
      <Field inline label={t('onboarding.createPlayer.school')}>
        <SchoolSelect value={form.schoolId} onChange={(schoolId) => onChange({ schoolId })} />
      </Field>
      <Field inline label={t('onboarding.createPlayer.schoolCycle')}>
        <Input
          testID="input-player-school-cycle"
          value={form.schoolCycle}
          onChangeText={(schoolCycle) => onChange({ schoolCycle })}
          placeholder={t('onboarding.createPlayer.schoolCyclePlaceholder')}
        />
      </Field>
      <Field
        inline
        label={t('onboarding.createPlayer.importantNotes')}
        hint={t('onboarding.createPlayer.importantNotesHint')}
      >
        <Input
          testID="input-player-important-notes"
          value={form.importantNotes}
          onChangeText={(importantNotes) => onChange({ importantNotes })}
          placeholder={t('onboarding.createPlayer.importantNotesPlaceholder')}
          multiline
          minHeight={70}
        />
      </Field>
    </Card>
  );
}
