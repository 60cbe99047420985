import { t, type TextKey } from '@/i18n';
import { DatePicker, Field, FormSection, Row, Section, SheetField, type IconName } from '@/ui';

import { DateListEditor } from '../group-form/DateListEditor';
import {
  FieldPair,
  LocationField,
  SeasonField,
  TimeInput,
  WeekdayField,
} from '../group-form/groupFields';
import { KindCard } from '../group-form/KindCard';
import type { GroupKind } from './newGroupRules';
import type { NewGroupFormProps } from './useNewGroup';

const KINDS: readonly { kind: GroupKind; icon: IconName; title: TextKey; hint: TextKey }[] = [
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

export function KindSection({ form, edit }: NewGroupFormProps) {
  return (
    <Section title={t('admin.schedulesNew.kindTitle')}>
      <Row align="stretch">
        {KINDS.map(({ kind, icon, title, hint }) => (
          <KindCard
            key={kind}
            icon={icon}
            title={t(title)}
            hint={t(hint)}
            active={form.kind === kind}
            onPress={() => edit({ kind })}
            testID={`kind-${kind}`}
          />
        ))}
      </Row>
    </Section>
  );
}

export function SchedulingSection({ form, edit }: NewGroupFormProps) {
  return (
    <FormSection title={t('admin.schedulesNew.scheduling')}>
      <SeasonField value={form.seasonId} onChange={(seasonId) => edit({ seasonId })} />
      <LocationField value={form.locationId} onChange={(locationId) => edit({ locationId })} />
      <DateFields form={form} edit={edit} />
      <FieldPair last>
        <SheetField flex label={t('admin.schedulesNew.startTime')}>
          <TimeInput
            placeholder="17:30"
            value={form.startTime}
            onChangeText={(startTime) => edit({ startTime })}
          />
        </SheetField>
        <SheetField flex label={t('admin.schedulesNew.endTime')}>
          <TimeInput
            placeholder="19:00"
            value={form.endTime}
            onChangeText={(endTime) => edit({ endTime })}
          />
        </SheetField>
      </FieldPair>
    </FormSection>
  );
}

function DateFields({ form, edit }: NewGroupFormProps) {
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

  const startPicker = (
    <DatePicker
      value={form.startDate}
      onChange={(startDate) => edit({ startDate })}
      testID="date-start"
    />
  );
  if (form.kind === 'event') {
    return (
      <Field label={t('admin.schedulesNew.eventDate')} hint={t('admin.schedulesNew.eventDateHint')}>
        {startPicker}
      </Field>
    );
  }
  return (
    <>
      <WeekdayField
        names="days.min"
        value={form.dayOfWeek}
        onChange={(dayOfWeek) => edit({ dayOfWeek })}
      />
      <FieldPair>
        <SheetField flex label={t('admin.startDate')}>
          {startPicker}
        </SheetField>
        <SheetField flex label={t('admin.endDate')}>
          <DatePicker
            value={form.endDate}
            onChange={(endDate) => edit({ endDate })}
            testID="date-end"
          />
        </SheetField>
      </FieldPair>
    </>
  );
}
