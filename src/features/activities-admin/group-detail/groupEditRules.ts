/*
 * Turns a stored schedule into the values of an edit form, judges that form, and builds the body
 * of the update request from it. `groupValuesOf` gives absent fields a default, while the days to
 * add or remove start from `NO_DATE_CHANGES` and stay apart from the record. The comparisons run
 * the record through the same `groupValuesOf`, so a default filled in by the form does not look
 * like an edit. The functions keep no state: a caller passes the form and the current record each
 * time.
 */
import type { Schedule, UpdateScheduleBody } from '@/api-client';

import { NO_DATES, RECURRENCE_TYPE_ID, type DateList } from '../group-form/groupCalendar';
import {
  eligibilityOf,
  limitOf,
  limitsAreReadable,
  type Eligibility,
} from '../group-form/groupLimits';

export type Recurrence = keyof typeof RECURRENCE_TYPE_ID;

/** The part of the form that is filled from the group's record. */
export type GroupValues = Eligibility & {
  name: string;
  locationId: number | null;
  dayOfWeek: number | null;
  startDate: string | null;
  endDate: string | null;
  /**
   * Empty when the record has no time, which `canSaveGroup` refuses.
   */
  startTime: string;
  endTime: string;
  recurrence: Recurrence;
  allowsRecovery: boolean;
  /** Null follows `allowsRecovery`, and must stay null until somebody sets it. */
  acceptsRecoveries: boolean | null;
  /**
   * Set together with `acceptsRecoveries` by its toggle; without it `buildUpdateBody` leaves that
   * value out.
   */
  acceptsRecoveriesTouched: boolean;
  isActive: boolean;
};

/** The days to add to the group and to take from it, which only a successful save forgets. */
export type DateChanges = DateList & { datesToRemove: string[] };

export type GroupEditForm = GroupValues & DateChanges;

export const NO_DATE_CHANGES: DateChanges = { ...NO_DATES, datesToRemove: [] };

export function recurrenceOf(schedule: Schedule): Recurrence {
  // Any other code, or no recurrence type at all, counts as weekly.
  return schedule.recurrence_type?.code === 'specific_dates' ? 'specific_dates' : 'weekly';
}

export function groupValuesOf(schedule: Schedule): GroupValues {
  return {
    ...eligibilityOf(schedule),
    name: schedule.name ?? '',
    locationId: schedule.location?.id ?? null,
    dayOfWeek: schedule.day_of_week ?? null,
    startDate: schedule.start_date ?? null,
    endDate: schedule.end_date ?? null,
    startTime: schedule.start_time ?? '',
    endTime: schedule.end_time ?? '',
    recurrence: recurrenceOf(schedule),
    allowsRecovery: schedule.allows_recovery ?? true,
    acceptsRecoveries: schedule.accepts_recoveries ?? null,
    acceptsRecoveriesTouched: false,
    isActive: schedule.is_active ?? true,
  };
}

/** A list that was edited during a save still holds the days that this save has dealt with. */
export function withoutSavedDates(form: GroupEditForm, { dates }: Schedule): GroupEditForm {
  // A day to add is settled once the record holds it, a day to remove once the record lacks it. If
  // the record holds A and B, additions B and C shrink to C, and removals A and D shrink to A. A
  // record without dates drops every pending removal.
  const held = dates ?? [];
  return {
    ...form,
    dates: form.dates.filter((date) => !held.includes(date)),
    datesToRemove: form.datesToRemove.filter((date) => held.includes(date)),
  };
}

export type DateRange = Pick<GroupValues, 'startDate' | 'endDate'>;

/**
 * A missing side is written out as `null`, so a range without dates gives `null/null` and still
 * compares as plain text.
 */
export const rangeKey = ({ startDate, endDate }: DateRange) => `${startDate}/${endDate}`;

export function changesRange(form: DateRange, schedule: Schedule): boolean {
  return rangeKey(form) !== rangeKey(groupValuesOf(schedule));
}

export function changesDates(form: GroupEditForm, schedule: Schedule): boolean {
  // A picked draft that was not added is no change. The pending days are counted as they stand in
  // the form passed in.
  return changesRange(form, schedule) || form.dates.length + form.datesToRemove.length > 0;
}

export function horaValida(text: string): boolean {
  // The hour may have one digit and the seconds may be absent: `7:30` passes, `24:00` and `17:3`
  // do not.
  return /^([01]?\d|2[0-3]):[0-5]\d(:[0-5]\d)?$/.test(text.trim());
}

export function canSaveGroup(form: GroupValues): boolean {
  return horaValida(form.startTime) && horaValida(form.endTime) && limitsAreReadable(form);
}

/** The server keeps extending a weekly club group by itself, whatever its end date says. */
export function isOpenEnded(schedule: Schedule, form: GroupValues): boolean {
  return (
    Boolean(schedule.activity?.is_club) && form.recurrence === 'weekly' && form.dayOfWeek !== null
  );
}

/**
 * Spreading `false` adds no key, so the conditional fields are absent rather than null. An
 * untouched `accepts_recoveries` is left out, which keeps a save of other fields from fixing a
 * value that was only following `allows_recovery`. Days picked before a switch to weekly stay in
 * the form but are not sent.
 */
export function buildUpdateBody(form: GroupEditForm): UpdateScheduleBody {
  const onChosenDates = form.recurrence === 'specific_dates';
  return {
    name: form.name || null,
    start_date: form.startDate,
    end_date: form.endDate,
    start_time: form.startTime,
    end_time: form.endTime,
    day_of_week: form.dayOfWeek,
    location_id: form.locationId,
    max_players: limitOf(form.maxPlayers),
    gender_id: form.genderId,
    birth_year_from: limitOf(form.birthFrom),
    birth_year_to: limitOf(form.birthTo),
    allows_recovery: form.allowsRecovery,
    ...(form.acceptsRecoveriesTouched && { accepts_recoveries: Boolean(form.acceptsRecoveries) }),
    nivell_ids: form.nivellIds,
    is_active: form.isActive,
    recurrence_type_id: RECURRENCE_TYPE_ID[form.recurrence],
    ...(onChosenDates && form.dates.length > 0 && { dates: form.dates }),
    ...(onChosenDates && form.datesToRemove.length > 0 && { dates_to_remove: form.datesToRemove }),
  };
}
