/*
 * Draws the part of the new-group form that says when and where sessions take place. One section
 * sets the kind of group, and the other reads that kind to decide which date fields to show
 * between the season and location and the hours. Both are controlled by the form they receive and
 * keep no state.
 */
import { t } from '@/i18n';
import { DatePicker, Field, FormSection } from '@/ui';

import { HoursFields, SeasonAndLocationFields, WeeklyFields } from '../group-form/calendarFields';
import { DateListEditor } from '../group-form/DateListEditor';
import { KindChoice, type KindOption } from '../group-form/KindChoice';
import { BLANK_GROUP, type GroupKind } from './newGroupRules';
import type { NewGroupFormProps } from './useNewGroup';

/**
 * Titles and hints are translation keys, not finished texts.
 */
const KINDS: readonly KindOption<GroupKind>[] = [
  {
    kind: 'weekly',
    icon: 'calendar',
    title: 'admin.schedulesNew.kindWeekly',
    hint: 'admin.schedulesNew.kindWeeklySub',
  },
  {
    kind: 'event',
    icon: 'zap',
    title: 'admin.schedulesNew.kindEvent',
    hint: 'admin.schedulesNew.kindEventSub',
  },
  {
    kind: 'specific_dates',
    icon: 'calendar',
    title: 'admin.schedulesNew.kindSpecificDates',
    hint: 'admin.schedulesNew.kindSpecificDatesSub',
  },
];

/**
 * Only the kind is changed. Dates and weekday entered under another kind stay in the form, so
 * switching back finds them again, and the request builder picks those that suit the kind.
 */
export function KindSection({ form, edit }: NewGroupFormProps) {
  return (
    <KindChoice
      title={t('admin.schedulesNew.kindTitle')}
      options={KINDS}
      value={form.kind}
      onChange={(kind) => edit({ kind })}
    />
  );
}

export function SchedulingSection({ form, edit }: NewGroupFormProps) {
  return (
    <FormSection title={t('admin.schedulesNew.scheduling')}>
      <SeasonAndLocationFields value={form} onChange={edit} />
      <DateFields form={form} edit={edit} />
      <HoursFields value={form} onChange={edit} placeholders={BLANK_GROUP} last />
    </FormSection>
  );
}

function DateFields({ form, edit }: NewGroupFormProps) {
  // The dates are shown as the plain text they are stored in. Each chip's test id ends in its
  // date, as in specific-date-2027-03-01.
  if (form.kind === 'specific_dates') {
    return (
      <Field
        label={t('admin.schedulesNew.specificDates')}
        hint={t('admin.schedulesNew.specificDatesHint')}
      >
        <DateListEditor
          value={form}
          onChange={edit}
          emptyText={t('admin.schedulesNew.noDatesYet')}
          formatDate={String}
          chipTestIDPrefix="specific-date"
        />
      </Field>
    );
  }

  // One date is enough: it is stored as the start, and the request repeats it as the end.
  if (form.kind === 'event') {
    return (
      <Field label={t('admin.schedulesNew.eventDate')} hint={t('admin.schedulesNew.eventDateHint')}>
        <DatePicker
          value={form.startDate}
          onChange={(startDate) => edit({ startDate })}
          testID="date-start"
        />
      </Field>
    );
  }
  // Reached by the weekly kind. A new kind without a branch above would also get these fields.
  return <WeeklyFields value={form} onChange={edit} />;
}
