/*
 * Edits who may join a group: its gender, birth years, capacity and levels. The parent owns
 * `value`, and each control reports only its own field through `onChange`. The gender and level
 * choices come from two reference queries, while the limits are passed along as the inputs give
 * them. `texts` selects the wording for the gender and the years; the capacity and level labels
 * come from `admin.schedulesNew` on both screens.
 */
import { useQuery } from '@tanstack/react-query';

import { t } from '@/i18n';
import { optionsOf } from '@/lib/options';
import { groupGendersQuery, groupNivellsQuery } from '@/queries/reference';
import { ChipChoice, ChipMultiChoice, Field, FormSection, SheetField } from '@/ui';

import { FieldPair, LimitInput } from './groupFields';
import type { Eligibility } from './groupLimits';

type EligibilitySectionProps = {
  title: string;
  /** The screen whose wording is shown. */
  texts: 'admin.scheduleEdit' | 'admin.schedulesNew';
  /**
   * The first goes to the lower year, the second to the upper one.
   */
  yearPlaceholders?: readonly [from: string, to: string];
  value: Eligibility;
  /**
   * Receives just the changed field, so the parent must merge it into the rest: picking a gender
   * sends `genderId` and nothing about the years.
   */
  onChange: (changes: Partial<Eligibility>) => void;
  /** See `Chip`. */
  softColor?: string;
};

export function EligibilitySection({
  title,
  texts,
  yearPlaceholders,
  value,
  onChange,
  softColor,
}: EligibilitySectionProps) {
  // An empty list stands in until the genders arrive, so the filter below can run and simply
  // yields no chips.
  const { data: genders = [] } = useQuery(groupGendersQuery());
  const { data: nivells } = useQuery(groupNivellsQuery());

  // Choosing no gender already means a mixed group.
  const genderOptions = genders
    .filter(({ code }) => code !== 'mixt')
    .map(({ id, code, label }) => ({ value: id, label, testID: `gender-${code}` }));

  // Clearing the gender sends null, which is the mixed group that the options leave out. The two
  // years share a row but change separately, and nothing here compares them.
  return (
    <FormSection title={title}>
      <Field label={t(`${texts}.genderLabel`)} hint={t(`${texts}.genderHint`)}>
        <ChipChoice
          softColor={softColor}
          options={genderOptions}
          value={value.genderId}
          onChange={(genderId) => onChange({ genderId })}
          onClear={() => onChange({ genderId: null })}
        />
      </Field>
      <FieldPair>
        <SheetField flex label={t(`${texts}.birthYearFrom`)}>
          <LimitInput
            align="center"
            placeholder={yearPlaceholders?.[0]}
            value={value.birthFrom}
            onChangeText={(birthFrom) => onChange({ birthFrom })}
            testID="input-birth-from"
          />
        </SheetField>
        <SheetField flex label={t(`${texts}.birthYearTo`)}>
          <LimitInput
            align="center"
            placeholder={yearPlaceholders?.[1]}
            value={value.birthTo}
            onChangeText={(birthTo) => onChange({ birthTo })}
            testID="input-birth-to"
          />
        </SheetField>
      </FieldPair>
      <Field label={t('admin.schedulesNew.maxCapacity')}>
        <LimitInput
          placeholder={t('admin.schedulesNew.noLimitPlaceholder')}
          value={value.maxPlayers}
          onChangeText={(maxPlayers) => onChange({ maxPlayers })}
          testID="input-max-players"
        />
      </Field>
      <Field label={t('admin.schedulesNew.acceptedLevels')} last>
        <ChipMultiChoice
          softColor={softColor}
          options={optionsOf(nivells)}
          values={value.nivellIds}
          onChange={(nivellIds) => onChange({ nivellIds })}
          testIDPrefix="nivell"
        />
      </Field>
    </FormSection>
  );
}
