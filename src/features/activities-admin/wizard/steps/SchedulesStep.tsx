/*
 * Edits the group drafts of an activity: when each one meets, where, for which birth years and
 * with how many places. The drafts live in the wizard's state, not here: a change goes from a
 * field to the card's editGroup, and DraftCards then hands back a whole list for edit to store.
 * Text stays as it was typed, so a time of 9:05 becomes 09:05 only when the payload is built.
 */
import { t } from '@/i18n';
import { optionsOf } from '@/lib/options';
import {
  Button,
  ChipChoice,
  Column,
  CrossPlatformSelect,
  DatePicker,
  Field,
  Input,
  rowDivider,
  Text,
  type SelectOption,
  StepHeading,
} from '@/ui';

import { DateListEditor } from '../../group-form/DateListEditor';
import { LimitInput, TimeInput, WeekdayField } from '../../group-form/groupFields';
import { nextGroup, type WizardGroup } from '../drafts';
import type { StepProps } from '../useWizard';
import { DraftCards } from './DraftCards';

/**
 * The wizard's edit replaces whole answers, so groups is passed as a complete list, also when one
 * is added. The added draft comes from nextGroup, which spares retyping: after a Sunday group
 * comes a Monday one with the same times and location, but without the name.
 */
export function SchedulesStep({ answers: { groups }, edit, lookups }: StepProps) {
  // Every card offers the same locations, so the options are made once here and passed down.
  const locations = optionsOf(lookups.locations);
  return (
    <>
      <StepHeading
        title={t('admin.novaActivitat.step3')}
        intro={t('admin.novaActivitat.schedulesIntro')}
      />
      <DraftCards
        title="admin.novaActivitat.groupN"
        drafts={groups}
        onChange={(changed) => edit({ groups: changed })}
        renderFields={(group, editGroup, index) => (
          <GroupFields group={group} edit={editGroup} index={index} locations={locations} />
        )}
      />
      <Column>
        <Button
          full
          variant="outline"
          icon="plus"
          onPress={() => edit({ groups: [...groups, nextGroup(groups)] })}
        >
          {t('admin.novaActivitat.addGroup')}
        </Button>
        <Text variant="caption" align="center">
          {t('admin.novaActivitat.addGroupHint')}
        </Text>
      </Column>
    </>
  );
}

type GroupProps = {
  group: WizardGroup;
  /**
   * Callers pass just the fields that change, such as the name, and rely on the others being kept.
   */
  edit: (changes: Partial<WizardGroup>) => void;
  /**
   * Position of the card, counted from 0. Here it only tells the test IDs of the cards apart, and
   * it shifts when an earlier group is removed.
   */
  index: number;
};

/**
 * The locations are split off so that the remaining props can be spread unchanged into the parts
 * that choose the days. Which of those parts shows depends on the group's dateMode; the time,
 * location, age and places fields are the same in both modes.
 */
function GroupFields({ locations, ...props }: GroupProps & { locations: SelectOption<number>[] }) {
  const { group, edit, index } = props;
  return (
    <>
      <Field
        label={t('admin.novaActivitat.groupNameLabel')}
        hint={t('admin.novaActivitat.groupNameHint')}
      >
        <Input
          placeholder={t('admin.novaActivitat.groupNamePlaceholder')}
          value={group.name}
          onChangeText={(name) => edit({ name })}
          testID={`input-group-name-${index}`}
        />
      </Field>
      <DateModeChoice {...props} />
      {group.dateMode === 'dates' ? <ChosenDays {...props} /> : <WeeklyDays {...props} />}
      <Field label={t('admin.novaActivitat.timeLabel')}>
        <TimeInput
          {...prompt(t('admin.novaActivitat.startTimePlaceholder'))}
          value={group.startTime}
          onChangeText={(startTime) => edit({ startTime })}
          testID={`group-start-time-${index}`}
        />
        <TimeInput
          {...prompt(t('admin.novaActivitat.endTimePlaceholder'))}
          value={group.endTime}
          onChangeText={(endTime) => edit({ endTime })}
          testID={`group-end-time-${index}`}
        />
      </Field>
      <Field label={t('admin.novaActivitat.locationLabel')}>
        <CrossPlatformSelect
          options={locations}
          placeholder={t('admin.novaActivitat.locationPlaceholder')}
          value={group.locationId}
          onValueChange={(locationId) => edit({ locationId })}
          testID={`group-location-${index}`}
        />
      </Field>
      <Field label={t('admin.novaActivitat.agesLabel')} hint={t('admin.novaActivitat.agesHint')}>
        <LimitInput
          {...prompt(t('admin.novaActivitat.birthFromPlaceholder'))}
          value={group.birthFrom}
          onChangeText={(birthFrom) => edit({ birthFrom })}
        />
        <LimitInput
          {...prompt(t('admin.novaActivitat.birthToPlaceholder'))}
          value={group.birthTo}
          onChangeText={(birthTo) => edit({ birthTo })}
        />
      </Field>
      <Field
        label={t('admin.novaActivitat.placesLabel')}
        hint={t('admin.novaActivitat.placesHint')}
        last
      >
        <LimitInput
          placeholder={t('admin.novaActivitat.maxPlayersPlaceholder')}
          value={group.maxPlayers}
          onChangeText={(maxPlayers) => edit({ maxPlayers })}
          testID={`group-places-${index}`}
        />
      </Field>
    </>
  );
}

/** Two inputs under one label are told apart by their placeholders, also by a screen reader. */
function prompt(text: string) {
  // The placeholder vanishes once something is typed, while the aria-label goes on naming the
  // input.
  return { placeholder: text, 'aria-label': text };
}

/**
 * Switching writes dateMode alone, so the weekday, start date and chosen dates all survive a
 * change of mind. The payload later takes just the side that the mode selects: a weekly group that
 * still holds 2026-12-01 in its dates sends its weekday and start date, and not that date.
 */
function DateModeChoice({ group, edit, index }: GroupProps) {
  return (
    <Column padX="lg" padY="md" style={rowDivider(false)}>
      <ChipChoice<WizardGroup['dateMode']>
        size="sm"
        options={[
          { value: 'weekly', label: t('admin.novaActivitat.modeWeekly') },
          { value: 'dates', label: t('admin.novaActivitat.modeDates') },
        ]}
        value={group.dateMode}
        onChange={(dateMode) => edit({ dateMode })}
        testIDPrefix={`group-mode-${index}`}
      />
      <Text variant="caption">
        {t(
          group.dateMode === 'dates'
            ? 'admin.novaActivitat.modeDatesHint'
            : 'admin.novaActivitat.modeWeeklyHint',
        )}
      </Text>
    </Column>
  );
}

/**
 * The editor receives the whole draft and reports its changes straight to edit. At least one date
 * must be chosen in this mode, since daysOf throws on an empty list.
 */
function ChosenDays({ group, edit, index }: GroupProps) {
  return (
    <Field label={t('admin.novaActivitat.datesLabel')} hint={t('admin.novaActivitat.datesHint')}>
      <DateListEditor
        value={group}
        onChange={edit}
        addLabel={t('admin.novaActivitat.addDate')}
        chipTestIDPrefix={`group-date-${index}`}
        pickerTestID={`group-draft-date-${index}`}
        addTestID={`group-add-date-${index}`}
      />
    </Field>
  );
}

/**
 * Weekdays run from 1 for Monday to 7 for Sunday. The start date need not fall on the chosen day:
 * Monday with a start of 18/11/2026, a Wednesday, is reviewed as starting on 23/11/2026, the first
 * Monday after it.
 */
function WeeklyDays({ group, edit, index }: GroupProps) {
  return (
    <>
      <WeekdayField
        label={t('admin.novaActivitat.dayLabel')}
        names="days.short"
        value={group.dayOfWeek}
        onChange={(dayOfWeek) => edit({ dayOfWeek })}
        testIDPrefix={`group-day-${index}`}
      />
      <Field
        label={t('admin.novaActivitat.startDateLabel')}
        hint={t('admin.novaActivitat.startDateHint')}
      >
        <DatePicker
          value={group.startDate}
          onChange={(startDate) => edit({ startDate })}
          testID={`group-start-date-${index}`}
        />
      </Field>
    </>
  );
}
