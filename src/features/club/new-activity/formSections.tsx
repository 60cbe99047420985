/*
 * Holds three sections of the new activity form: what it is, how it recurs, and when and where it
 * takes place. None keeps form state of its own: each reads the form it is given and reports a
 * partial change through edit. The shared admin fields take the whole form as their value, which
 * works because the form type includes the scheduling fields.
 */
import { useQuery } from '@tanstack/react-query';

import {
  DateListEditor,
  HoursFields,
  KindChoice,
  type KindOption,
  SeasonAndLocationFields,
  WeeklyFields,
} from '@/features/activities-admin';
import { t } from '@/i18n';
import { optionsOf } from '@/lib/options';
import { adminActivityTypesQuery } from '@/queries/activities';
import { Card, ChipChoice, Field, FormSection, Input, T } from '@/ui';

import { BLANK_ACTIVITY, type ClubActivityForm, isCapacityText } from './newActivityRules';
import type { FormProps } from './useNewClubActivity';

/**
 * The kind values are those of the form type, so a misspelt one does not compile. Titles and hints
 * are text keys, not texts.
 */
const KINDS: readonly KindOption<ClubActivityForm['kind']>[] = [
  {
    kind: 'weekly',
    icon: 'calendar',
    title: 'clubAdminNew.kindWeekly',
    hint: 'clubAdminNew.kindWeeklySub',
  },
  {
    kind: 'specific_dates',
    icon: 'calendar',
    title: 'clubAdminNew.kindPuntual',
    hint: 'clubAdminNew.kindPuntualSub',
  },
];

export function IdentitySection({ form, edit }: FormProps) {
  // Until the types load the list is empty, so the choice has no chips, yet the name and
  // description can already be typed.
  const { data: types = [] } = useQuery(adminActivityTypesQuery());
  // A type must be both for the club and active to be offered.
  const clubTypes = optionsOf(types.filter((type) => type.is_club && type.is_active));

  return (
    <Card pad={0}>
      <Field label={t('clubAdminNew.name')}>
        <Input
          placeholder={t('clubAdminNew.namePlaceholder')}
          autoCapitalize="sentences"
          value={form.name}
          onChangeText={(name) => edit({ name })}
          testID="input-name"
        />
      </Field>
      <Field label={t('clubAdminNew.type')}>
        <ChipChoice
          softColor={T.teal}
          options={clubTypes}
          value={form.typeId}
          onChange={(typeId) => edit({ typeId })}
          testIDPrefix="club-type"
        />
      </Field>
      <Field label={t('clubAdminNew.description')} last>
        <Input
          placeholder={t('clubAdminNew.descriptionPlaceholder')}
          value={form.description}
          onChangeText={(description) => edit({ description })}
        />
      </Field>
    </Card>
  );
}

/**
 * A switch reports the kind alone. Days or dates entered for the other kind are not cleared here,
 * and the rules read just the fields of the chosen kind when the body is built.
 */
export function KindSection({ form, edit }: FormProps) {
  return (
    <KindChoice
      title={t('clubAdminNew.kindTitle')}
      options={KINDS}
      value={form.kind}
      onChange={(kind) => edit({ kind })}
    />
  );
}

/**
 * The kind decides between a weekday with its period and a list of single dates; season, place,
 * hours and capacity are common to both. The blank form supplies the hour placeholders, 18:00 and
 * 19:00, so they match the starting values. An unreadable capacity is marked at once, by the same
 * check that holds back the creation.
 */
export function SchedulingSection({ form, edit }: FormProps) {
  return (
    <FormSection title={t('admin.schedulesNew.scheduling')}>
      <SeasonAndLocationFields value={form} onChange={edit} />
      {form.kind === 'weekly' ? (
        <WeeklyFields value={form} onChange={edit} />
      ) : (
        <Field label={t('clubAdminNew.dates')} hint={t('clubAdminNew.datesHint')}>
          <DateListEditor
            value={form}
            onChange={edit}
            emptyText={t('admin.schedulesNew.noDatesYet')}
            formatDate={String}
            chipTestIDPrefix="club-date"
          />
        </Field>
      )}
      <HoursFields value={form} onChange={edit} placeholders={BLANK_ACTIVITY} />
      <Field label={t('admin.schedulesNew.maxCapacity')} last>
        <Input
          keyboardType="number-pad"
          placeholder={t('admin.schedulesNew.noLimitPlaceholder')}
          value={form.capacity}
          invalid={!isCapacityText(form.capacity)}
          onChangeText={(capacity) => edit({ capacity })}
        />
      </Field>
    </FormSection>
  );
}
