import { useQuery } from '@tanstack/react-query';

import {
  DateListEditor,
  HoursFields,
  KindCard,
  LocationField,
  SeasonField,
  WeeklyFields,
} from '@/features/activities-admin';
import { t } from '@/i18n';
import { adminActivityTypesQuery } from '@/queries/activities';
import { Card, ChipChoice, Field, FormSection, Input, Row, Section } from '@/ui';

import { BLANK_ACTIVITY, isCapacityText } from './newActivityRules';
import type { FormProps } from './useNewClubActivity';

export function IdentitySection({ form, edit }: FormProps) {
  const { data: types = [] } = useQuery(adminActivityTypesQuery());
  const clubTypes = types
    .filter((type) => type.is_club && type.is_active)
    .map((type) => ({ value: type.id, label: type.label }));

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

export function KindSection({ form, edit }: FormProps) {
  const choice = (kind: typeof form.kind) => ({
    active: form.kind === kind,
    onPress: () => edit({ kind }),
    testID: `kind-${kind}`,
  });

  return (
    <Section title={t('clubAdminNew.kindTitle')}>
      <Row align="stretch">
        <KindCard
          icon="calendar"
          title={t('clubAdminNew.kindWeekly')}
          hint={t('clubAdminNew.kindWeeklySub')}
          {...choice('weekly')}
        />
        <KindCard
          icon="calendar"
          title={t('clubAdminNew.kindPuntual')}
          hint={t('clubAdminNew.kindPuntualSub')}
          {...choice('specific_dates')}
        />
      </Row>
    </Section>
  );
}

export function SchedulingSection({ form, edit }: FormProps) {
  return (
    <FormSection title={t('admin.schedulesNew.scheduling')}>
      <SeasonField value={form.seasonId} onChange={(seasonId) => edit({ seasonId })} />
      <LocationField value={form.locationId} onChange={(locationId) => edit({ locationId })} />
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
