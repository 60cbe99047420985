/*
 * Draws the parts of the group form that deal with time: start and end, the way the group repeats,
 * and its single dates. Each section gets the stored `schedule` next to the edited `form` and
 * reports changes as partial updates through `edit`. The two are kept apart on purpose, since some
 * texts and choices depend on how the form differs from what is stored.
 */
import { useState } from 'react';

import { t } from '@/i18n';
import { formatDateDisplay } from '@/lib/dates';
import {
  Card,
  Chip,
  ChipChoice,
  DatePicker,
  Field,
  FormSection,
  Notice,
  Row,
  Section,
  T,
  Text,
  TextLink,
} from '@/ui';

import { DateListEditor } from '../group-form/DateListEditor';
import { TimeInput } from '../group-form/groupFields';
import { horaValida, isOpenEnded, recurrenceOf, type Recurrence } from './groupEditRules';
import type { GroupFormProps } from './useGroupEditForm';

export function CalendarSection({ schedule, form, edit }: GroupFormProps) {
  // Only reveals the picker and leaves the form alone, so asking for an end date without picking
  // one changes nothing. It is local state and starts again at false on a new mount.
  const [wantsEndDate, setWantsEndDate] = useState(false);
  return (
    <FormSection title={t('admin.scheduleEdit.calendar')}>
      <Field label={t('admin.startDate')}>
        <DatePicker
          value={form.startDate ?? ''}
          onChange={(startDate) => edit({ startDate })}
          testID="date-start"
        />
      </Field>
      <Field label={t('admin.endDate')}>
        {isOpenEnded(schedule, form) && !wantsEndDate ? (
          <Notice tone="neutral" icon="repeat" text={t('admin.scheduleEdit.noEndDate')}>
            <TextLink onPress={() => setWantsEndDate(true)} testID="end-date-open">
              {t('admin.scheduleEdit.noEndDateCta')}
            </TextLink>
          </Notice>
        ) : (
          <DatePicker
            value={form.endDate ?? ''}
            onChange={(endDate) => edit({ endDate })}
            testID="date-end"
          />
        )}
      </Field>
      <Field label={t('admin.schedulesNew.startTime')}>
        <TimeInput
          placeholder="HH:MM (p. ex. 17:30)"
          invalid={!horaValida(form.startTime)}
          value={form.startTime}
          onChangeText={(startTime) => edit({ startTime })}
          testID="input-start-time"
        />
      </Field>
      <Field label={t('admin.schedulesNew.endTime')} last>
        <TimeInput
          placeholder="HH:MM (p. ex. 19:00)"
          invalid={!horaValida(form.endTime)}
          value={form.endTime}
          onChangeText={(endTime) => edit({ endTime })}
          testID="input-end-time"
        />
      </Field>
    </FormSection>
  );
}

/**
 * The warning needs both sides: the stored group is weekly and the form no longer is. A group
 * stored with single dates can be switched to weekly and back without seeing it.
 */
export function RecurrenceSection({ schedule, form, edit }: GroupFormProps) {
  const isWeekly = form.recurrence === 'weekly';
  return (
    <Section title={t('admin.scheduleEdit.recurrenceTitle')}>
      <Card gap="md">
        <ChipChoice<Recurrence>
          options={[
            {
              value: 'weekly',
              label: t('admin.scheduleEdit.recurrenceWeekly'),
              testID: 'recurrence-weekly',
            },
            {
              value: 'specific_dates',
              label: t('admin.scheduleEdit.recurrenceSpecific'),
              testID: 'recurrence-specific',
            },
          ]}
          value={form.recurrence}
          onChange={(recurrence) => edit({ recurrence })}
        />
        <Text variant="caption">
          {t(
            isWeekly
              ? 'admin.scheduleEdit.recurrenceWeeklyHint'
              : 'admin.scheduleEdit.recurrenceSpecificHint',
          )}
        </Text>
        {!isWeekly && recurrenceOf(schedule) === 'weekly' ? (
          <Text variant="small" color={T.sAbsent} testID="recurrence-switch-warning">
            {t('admin.scheduleEdit.recurrenceSwitchWarning')}
          </Text>
        ) : null}
      </Card>
    </Section>
  );
}

/**
 * Stored and new dates follow different paths. A stored date stays in `schedule.dates` and is
 * merely marked in `form.datesToRemove`, so its chip remains and the mark can be taken off again.
 * A new date lives in `form.dates` until it is saved. Both lists count as taken, which means that
 * a stored date marked for removal is still taken and is brought back by pressing its chip, not by
 * adding it.
 */
export function SpecificDatesSection({ schedule, form, edit }: GroupFormProps) {
  const storedDates = schedule.dates ?? [];
  const { datesToRemove } = form;
  // Builds a new array each time instead of changing the one in the form. With `[]`, pressing
  // 2026-12-25 gives `['2026-12-25']`, and pressing it again filters it out and gives `[]`.
  const toggleRemoval = (date: string) =>
    edit({
      datesToRemove: datesToRemove.includes(date)
        ? datesToRemove.filter((other) => other !== date)
        : [...datesToRemove, date],
    });

  return (
    <Section title={t('admin.scheduleEdit.specificDates')}>
      <Card gap="md">
        <Text variant="caption">
          {t(
            storedDates.length > 0
              ? 'admin.scheduleEdit.datesRemoveHint'
              : 'admin.scheduleEdit.noDates',
          )}
        </Text>
        {storedDates.length > 0 ? (
          <Row wrap>
            {storedDates.map((date) => (
              <StoredDateChip
                key={date}
                date={date}
                removed={datesToRemove.includes(date)}
                onPress={() => toggleRemoval(date)}
              />
            ))}
          </Row>
        ) : null}
        <DateListEditor
          value={form}
          onChange={edit}
          taken={[...storedDates, ...form.dates]}
          addLabel={t('admin.scheduleEdit.addDate')}
          chipTestIDPrefix="date-new"
        />
      </Card>
    </Section>
  );
}

type StoredDateChipProps = { date: string; removed: boolean; onPress: () => void };

/**
 * An active chip here means marked for removal, not chosen to stay. The struck text and the cross
 * say the same without relying on colour. The testID uses the raw date, so it does not change with
 * the display format.
 */
function StoredDateChip({ date, removed, onPress }: StoredDateChipProps) {
  const day = formatDateDisplay(date);
  return (
    <Chip active={removed} onColor={T.redSoft} onPress={onPress} testID={`date-existing-${date}`}>
      {removed ? <Text strike color={T.sAbsent}>{`${day}  ✕`}</Text> : day}
    </Chip>
  );
}
