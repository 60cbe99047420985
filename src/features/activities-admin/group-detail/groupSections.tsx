/*
 * Renders the heading and two sections of the group edit form. None of them keeps state: the
 * fields show values from `form` and pass `edit` a partial with just what changed. The heading
 * mixes two sources, as the place, activity and enrolment come from the stored `schedule`, while
 * the name and the active state follow the unsaved form.
 */
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { Column, Eyebrow, Field, FormSection, Input, Text, ToggleRow } from '@/ui';

import { occupancyOf } from '../group-facts/occupancy';
import { LocationField, WeekdayField } from '../group-form/groupFields';
import type { GroupFormProps } from './useGroupEditForm';

export function GroupIdentity({ schedule, form }: GroupFormProps) {
  // Measured against the stored limit, so a new limit typed into the form does not show here
  // before the record changes.
  const enrolled = t('admin.scheduleEdit.enrolledCount', occupancyOf(schedule));
  return (
    <Column gap="xs" padX="xs">
      <Eyebrow tone="accent">
        {joinWithDots(schedule.location?.name, schedule.activity?.name)}
      </Eyebrow>
      <Text variant="display" role="heading">
        {form.name || t('admin.scheduleEdit.unnamedPattern')}
      </Text>
      <Text variant="small">
        {joinWithDots(enrolled, t(form.isActive ? 'admin.common.active' : 'admin.common.inactive'))}
      </Text>
    </Column>
  );
}

export function BasicsSection({ form, edit }: GroupFormProps) {
  return (
    <FormSection title={t('admin.scheduleEdit.basics')}>
      <Field label={t('admin.scheduleEdit.internalName')}>
        <Input
          placeholder={t('admin.scheduleEdit.internalNamePlaceholder')}
          value={form.name}
          onChangeText={(name) => edit({ name })}
          testID="input-group-name"
        />
      </Field>
      <LocationField value={form.locationId} onChange={(locationId) => edit({ locationId })} />
      <WeekdayField
        names="days.short"
        value={form.dayOfWeek}
        onChange={(dayOfWeek) => edit({ dayOfWeek })}
        last
      />
    </FormSection>
  );
}

/**
 * The recoveries toggle shows `allowsRecovery` while its own value is null, so switching the first
 * toggle then moves both. Using it sets the value and the touched flag in one edit; without the
 * flag the choice would show on screen but be missing from the request.
 */
export function OptionsSection({ form, edit }: GroupFormProps) {
  return (
    <FormSection title={t('admin.scheduleEdit.options')}>
      <ToggleRow
        label={t('admin.schedulesNew.allowsRecovery')}
        sub={t('admin.scheduleEdit.allowsRecoverySub')}
        value={form.allowsRecovery}
        onChange={(allowsRecovery) => edit({ allowsRecovery })}
      />
      <ToggleRow
        label={t('admin.scheduleEdit.acceptsRecoveries')}
        sub={t('admin.scheduleEdit.acceptsRecoveriesSub')}
        value={form.acceptsRecoveries ?? form.allowsRecovery}
        onChange={(acceptsRecoveries) =>
          edit({ acceptsRecoveries, acceptsRecoveriesTouched: true })
        }
        testID="schedule-accepts-recoveries"
      />
      <ToggleRow
        label={t('admin.common.active')}
        sub={t('admin.scheduleEdit.activeSub')}
        value={form.isActive}
        onChange={(isActive) => edit({ isActive })}
        last
      />
    </FormSection>
  );
}
