/*
 * Creates, changes and closes training groups and keeps their sessions in step with the calendar.
 * A body is read in two halves, the group's fields and its calendar, and both go into one row.
 * After a change, reconcileSessions brings the sessions in line with the row, and its lists of
 * missing, dropped and kept sessions supply the counts in the answer. The two preview routes count
 * the same things for a changed copy of the group, so the stored row keeps its values.
 */
import type { ScheduleChangePreview, ScheduleUpdateResult } from '@/api-client';

import type { Api, Call } from '../core/api';
import { Refusal } from '../core/errors';
import type { Fields } from '../core/fields';
import type { ScheduleRow } from '../data/schedules';
import type { Db } from '../db';
import {
  chosenDatesCalendar,
  createGroup,
  futureSessionsOf,
  readGroupFields,
  reconcileSessions,
  sessionChanges,
  weeklyCalendar,
} from '../rules/groupCalendar';
import { assignCoach } from '../rules/groupCoaches';
import { enrollmentsIn } from '../rules/groups';
import { adminScheduleView } from '../views/schedules';
import { scheduleOfPath } from './adminSchedules';

/**
 * The recurrence type that makes readCalendar take a list of dates from the body.
 */
const SPECIFIC_DATES = 2;

/**
 * Chooses between three calendars: listed dates, a single date when there is no weekday, or a
 * weekly run from start to end. Listed dates build on the stored ones: with 3 and 10 May stored,
 * removing 3 May and adding 17 May gives 10 and 17 May. A new group has no stored dates, so it
 * starts from the body's list alone.
 */
function readCalendar(body: Fields, storedDates: string[] = []) {
  if (body.optionalInt('recurrence_type_id') === SPECIFIC_DATES) {
    const removed = body.dates('dates_to_remove');
    return chosenDatesCalendar([
      ...storedDates.filter((date) => !removed.includes(date)),
      ...body.dates('dates'),
    ]);
  }
  const weekday = body.optionalInt('day_of_week');
  const start = body.date('start_date');
  return weekday === null
    ? chosenDatesCalendar([start])
    : weeklyCalendar(weekday, start, body.date('end_date'));
}

/**
 * Maps the session changes to the client's names: dropped sessions would be deleted, missing ones
 * generated, and kept ones stay because of their attendance.
 */
function previewView(db: Db, group: ScheduleRow): { data: ScheduleChangePreview } {
  const { missing, dropped, kept } = sessionChanges(db, group);
  return {
    data: {
      will_delete: dropped.length,
      will_generate: missing.length,
      kept_with_attendance: kept.length,
    },
  };
}

/** Gives how many future sessions had other hours. */
function retimeSessions(db: Db, { id, start_time, end_time }: ScheduleRow): number {
  // Sessions that already have the group's hours are left out, so the count covers real changes
  // and a second run gives 0.
  const sessions = futureSessionsOf(db, id).filter(
    (row) => row.start_time !== start_time || row.end_time !== end_time,
  );
  for (const session of sessions) db.sessions.update(session.id, { start_time, end_time });
  return sessions.length;
}

/**
 * The order matters: read the body, check the places, note the old state, then write. The refusal
 * therefore comes before any change to the group or its sessions.
 */
function updateGroup(call: Call): ScheduleUpdateResult {
  const { db, body } = call;
  const group = scheduleOfPath(call);
  const changes = {
    ...readGroupFields(db, body),
    ...readCalendar(body, group.dates),
    accepts_recoveries: body.optionalFlag('accepts_recoveries') ?? group.accepts_recoveries,
  };

  const enrolled = enrollmentsIn(db, group.id).length;
  const limit = changes.max_players;
  // Asks for confirmation only when a new limit falls below the number enrolled. With 12 enrolled,
  // going from 15 places to 10 is refused until confirm is sent. An unchanged limit passes, so an
  // overfull group can still have its other fields edited, and null sets no limit.
  if (
    limit !== null &&
    limit !== group.max_players &&
    limit < enrolled &&
    !body.optionalFlag('confirm')
  ) {
    throw new Refusal(409, `El grup té ${enrolled} inscrits, més que les ${limit} places noves.`);
  }

  // Compared before the update, while group still shows the old weekday.
  const stopsWeekly = group.day_of_week !== null && changes.day_of_week === null;
  const dates_removed = body.dates('dates_to_remove').length;
  // The row is updated first, since reconcileSessions works from the new calendar.
  const { missing, dropped, kept } = reconcileSessions(db, db.schedules.update(group.id, changes));
  const range = { generated: missing.length, kept_with_attendance: kept.length };
  // The hours are taken from group after the update, so this relies on update writing to that same
  // row object.
  const result = { sessions_reconciled: range, sessions_retimed: retimeSessions(db, group) };

  // The number of dropped sessions goes under one of three names, by cause. Leaving the weekly
  // pattern comes first, then removed dates, and any other change reports it as deleted.
  if (stopsWeekly) return { ...result, sessions_recurrence_purged: dropped.length };
  if (dates_removed > 0)
    return { ...result, dates_removed, sessions_removed_with_dates: dropped.length };
  return { ...result, sessions_reconciled: { ...range, deleted: dropped.length } };
}

export function adminScheduleWriteRoutes(api: Api) {
  // Here :id is the group and :activityId its activity, as scheduleOfPath expects. In the route
  // that creates a group, :id is the activity instead.
  const GROUP_PATH = '/admin/activities/:activityId/schedules/:id';

  api.post('/admin/activities/:id/schedules', ({ db, id, body }) => {
    const group = createGroup(db, {
      ...readGroupFields(db, body),
      ...readCalendar(body),
      activity_id: db.activities.get(id()).id,
      season_id: db.seasons.get(body.int('season_id')).id,
      accepts_recoveries: body.optionalFlag('accepts_recoveries'),
    });
    // Coaches come after the group because each assignment needs its id.
    for (const coach of body.records('coaches')) assignCoach(db, group.id, coach);
    return { data: adminScheduleView(db, group) };
  });

  api.patch(GROUP_PATH, updateGroup);

  api.delete(GROUP_PATH, (call) => {
    const { id } = scheduleOfPath(call);
    // The group is not removed but made inactive, and the reconciliation then settles its
    // sessions. The row stays for whatever refers to it.
    reconcileSessions(call.db, call.db.schedules.update(id, { is_active: false }));
  });

  api.get(`${GROUP_PATH}/end-date-preview`, (call) => {
    const group = scheduleOfPath(call);
    // Without a start date in the query the group's own is used, so a client can try out a new end
    // date alone.
    const start_date = call.query.optionalText('start_date') ?? group.start_date;
    return previewView(call.db, { ...group, start_date, end_date: call.query.date('end_date') });
  });

  // Previews what the delete route would do, by reconciling against a copy that is marked
  // inactive.
  api.get(`${GROUP_PATH}/deactivate-preview`, (call) =>
    previewView(call.db, { ...scheduleOfPath(call), is_active: false }),
  );
}
