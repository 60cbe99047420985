/*
 * Holds the rules for the form of a new group, free of any state or request. A form starts from
 * the blank values, may be overlaid with a copy of an existing group, and is at last turned into a
 * request body, or into null while it is incomplete. The form keeps empty texts and nulls for what
 * is not filled in, and the body builder converts them to what the request takes.
 */
import type {
  CoachAssignmentBody,
  CreateScheduleBody,
  Schedule,
  ScheduleCalendarBody,
} from '@/api-client';
import { t } from '@/i18n';

import { type Scheduling, specificDatesCalendar, UNSCHEDULED } from '../group-form/groupCalendar';
import {
  eligibilityOf,
  limitOf,
  limitsAreReadable,
  NO_LIMITS,
  type Eligibility,
} from '../group-form/groupLimits';

export type GroupKind = 'weekly' | 'event' | 'specific_dates';

export type NewGroupForm = Eligibility &
  Scheduling & {
    name: string;
    kind: GroupKind;
    allowsRecovery: boolean;
    /** Has no control of its own: only a duplicate brings it. */
    acceptsRecoveries: boolean | null;
    coaches: CoachAssignmentBody[];
  };

export const BLANK_GROUP: NewGroupForm = {
  ...NO_LIMITS,
  ...UNSCHEDULED,
  name: '',
  kind: 'weekly',
  startTime: '17:30',
  endTime: '19:00',
  genderId: null,
  nivellIds: [],
  allowsRecovery: true,
  acceptsRecoveries: null,
  coaches: [],
};

/** A group created in mid-season must not be born with sessions in the past. */
export function defaultStartDate(seasonStart: string, today: string): string {
  // Comparing as text works because ISO dates sort by time. A season from 2026-09-01 seen on
  // 2026-11-18 gives 2026-11-18; one that starts later keeps its own first day.
  return seasonStart > today ? seasonStart : today;
}

export function copyOf(original: Schedule): Partial<NewGroupForm> {
  // Kind and dates are not set here, so merging the copy leaves those of the form. A coach entry
  // without a staff record is dropped, while one without a role is kept.
  return {
    ...eligibilityOf(original),
    name: original.name ? `${original.name} ${t('admin.schedulesNew.copySuffix')}` : '',
    seasonId: original.season_id ?? null,
    locationId: original.location?.id ?? null,
    dayOfWeek: original.day_of_week ?? null,
    startDate: original.start_date ?? '',
    endDate: original.end_date ?? '',
    startTime: original.start_time ?? '',
    endTime: original.end_time ?? '',
    allowsRecovery: original.allows_recovery ?? true,
    acceptsRecoveries: original.accepts_recoveries ?? null,
    coaches: (original.coaches ?? []).flatMap(({ staff, coach_role }) =>
      staff ? [{ staff_id: staff.id, coach_role_id: coach_role?.id }] : [],
    ),
  };
}

/** Somebody who is already listed keeps their first role. */
export function withCoach(coaches: CoachAssignmentBody[], coach: CoachAssignmentBody) {
  // Gives back the same array when the person is listed, even if the new role differs.
  return coaches.some(({ staff_id }) => staff_id === coach.staff_id)
    ? coaches
    : [...coaches, coach];
}

function calendarOf({
  kind,
  startDate,
  endDate,
  dayOfWeek,
  dates,
}: NewGroupForm): ScheduleCalendarBody | null {
  // Must come before the check of the start date, which this kind does not use: its period comes
  // from the dates.
  if (kind === 'specific_dates') return specificDatesCalendar(dates);
  if (!startDate) return null;
  // An event on 2026-11-18 starts and ends that day. Any end date or weekday left from another
  // kind is ignored.
  if (kind === 'event') return { start_date: startDate, end_date: startDate, day_of_week: null };
  return dayOfWeek === null
    ? null
    : { start_date: startDate, end_date: endDate || null, day_of_week: dayOfWeek };
}

/** Null while the form lacks something that a group needs. */
export function buildCreateBody(form: NewGroupForm): CreateScheduleBody | null {
  const { seasonId, locationId } = form;
  const calendar = calendarOf(form);
  if (!calendar || seasonId === null || locationId === null || !limitsAreReadable(form))
    return null;
  // Empty limits and an empty name become undefined, but a limit of 0 is kept, because only null
  // is replaced.
  return {
    ...calendar,
    name: form.name || undefined,
    start_time: form.startTime,
    end_time: form.endTime,
    season_id: seasonId,
    location_id: locationId,
    max_players: limitOf(form.maxPlayers) ?? undefined,
    gender_id: form.genderId,
    birth_year_from: limitOf(form.birthFrom) ?? undefined,
    birth_year_to: limitOf(form.birthTo) ?? undefined,
    allows_recovery: form.allowsRecovery,
    accepts_recoveries: form.acceptsRecoveries ?? undefined,
    nivell_ids: form.nivellIds,
    coaches: form.coaches,
  };
}
