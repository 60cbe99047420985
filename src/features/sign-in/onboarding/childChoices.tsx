/*
 * Three pickers for the child form that supply the options and leave the chosen value to the
 * caller. Relationships are a fixed list, while genders and schools come from queries. A failed
 * gender load offers a retry, because the form cannot be sent without a gender; the school is
 * optional, so its picker works on with an empty list.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';

import { RELATIONSHIP_TYPES, type RelationshipType } from '@/api-client';
import { t } from '@/i18n';
import { hasLoadFailed } from '@/lib/loadState';
import { lookupOptions } from '@/lib/options';
import { gendersQuery, schoolsQuery } from '@/queries/reference';
import { ChipChoice, CrossPlatformSelect, Tappable, Text } from '@/ui';

/**
 * The labels are translated once, when this module is first imported, not on each render.
 */
const RELATIONSHIP_OPTIONS = RELATIONSHIP_TYPES.map((value) => ({
  value,
  label: t(`relationship.${value}`),
}));

type Props<Value> = { value: Value | null; onChange: (value: Value) => void };

export function RelationshipChoice(props: Props<RelationshipType>) {
  return <ChipChoice size="sm" options={RELATIONSHIP_OPTIONS} {...props} />;
}

export function GenderChoice(props: Props<number>) {
  const genders = useQuery(gendersQuery());

  if (hasLoadFailed(genders)) {
    return (
      <Tappable testID="gender-retry" onPress={() => void genders.refetch()}>
        <Text variant="small" tone="danger" style={styles.retry}>
          {t('onboarding.createPlayer.genderError')}
        </Text>
      </Tappable>
    );
  }

  // "Mixt" describes a group, never a child.
  const options = (genders.data ?? [])
    .filter(({ code }) => code !== 'mixt')
    .map(({ id, code, label }) => ({ value: id, label, testID: `chip-gender-${code}` }));
  return <ChipChoice size="sm" options={options} {...props} />;
}

/** The value is the school's id, or empty for a school that is not in the list. */
export function SchoolSelect({ value, onChange }: Props<string>) {
  const { data: schools = [] } = useQuery(schoolsQuery());
  const otherSchools = t('onboarding.createPlayer.noSchool');

  // The same text is the placeholder and the label given to `lookupOptions`, so "nothing chosen"
  // and "not in the list" read alike.
  return (
    <CrossPlatformSelect
      testID="select-player-school"
      value={value}
      onValueChange={onChange}
      placeholder={otherSchools}
      options={lookupOptions(schools, otherSchools)}
    />
  );
}

const styles = StyleSheet.create({
  retry: { textDecorationLine: 'underline' },
});
