import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { gendersQuery, schoolsQuery } from '@/queries/reference';
import {
  Card,
  ChipChoice,
  CrossPlatformSelect,
  DatePicker,
  Field,
  Input,
  Tappable,
  Text,
} from '@/ui';

import { RELATIONSHIPS, type ChildForm } from './childFormRules';

const RELATIONSHIP_OPTIONS = RELATIONSHIPS.map((value) => ({
  value,
  label: t(`relationship.${value}`),
}));

type Props = { form: ChildForm; onChange: (changes: Partial<ChildForm>) => void };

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
        <GenderChoice form={form} onChange={onChange} />
      </Field>
      <Field inline label={t('onboarding.createPlayer.relationship')}>
        <ChipChoice
          size="sm"
          options={RELATIONSHIP_OPTIONS}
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
        <SchoolSelect form={form} onChange={onChange} />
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

function GenderChoice({ form, onChange }: Props) {
  const { data: genders = [], isLoadingError, refetch } = useQuery(gendersQuery());

  if (isLoadingError) {
    return (
      <Tappable testID="gender-retry" onPress={() => void refetch()}>
        <Text variant="small" tone="danger" style={styles.retry}>
          {t('onboarding.createPlayer.genderError')}
        </Text>
      </Tappable>
    );
  }

  // "Mixt" describes a group, never a child.
  const options = genders
    .filter(({ code }) => code !== 'mixt')
    .map(({ id, code, label }) => ({ value: id, label, testID: `chip-gender-${code}` }));
  return (
    <ChipChoice
      size="sm"
      options={options}
      value={form.genderId}
      onChange={(genderId) => onChange({ genderId })}
    />
  );
}

function SchoolSelect({ form, onChange }: Props) {
  const { data: schools = [] } = useQuery(schoolsQuery());
  const otherSchools = t('onboarding.createPlayer.noSchool');

  return (
    <CrossPlatformSelect
      testID="select-player-school"
      value={form.schoolId}
      onValueChange={(schoolId) => onChange({ schoolId })}
      placeholder={otherSchools}
      options={[
        { value: '', label: otherSchools },
        ...schools.map(({ id, name }) => ({ value: String(id), label: name })),
      ]}
    />
  );
}

const styles = StyleSheet.create({
  retry: { textDecorationLine: 'underline' },
});
