/*
 * Lists, creates, edits and deactivates groups, and keeps their sessions in step with the
 * calendar. Every change to a stored group's calendar or active state is followed by
 * reconcileSessions, which yields the missing, dropped and kept sessions that the answers count.
 * The preview routes run sessionChanges on an altered copy of the group instead, so that an admin
 * sees the counts without storing the change. Updates also bring the hours of future sessions into
 * line.
 */
import type { ScheduleChangePreview, ScheduleUpdateResult } from '@/api-client';

import type { Api, Call } from '../../core/api';
import { notFound, Refusal } from '../../core/errors';
import type { ScheduleRow } from '../../data/schedules';
import type { Db } from '../../db';
import {
  createGroup,
  futureSessionsOf,
  readCalendar,
  readGroupFields,
  reconcileSessions,
  sessionChanges,
} from '../../rules/groupCalendar';
import { assignCoach, coachesOf, enrollmentsIn } from '../../rules/groups';
import { adminScheduleView } from '../../views/schedules';

/** The group of a path that names both its activity and itself. */
function scheduleOfPath({ db, id }: Call): ScheduleRow {
  const schedule = db.schedules.get(id());
  // A group reached through another activity's path is answered as not found, even though its id
  // exists.
  if (schedule.activity_id !== id('activityId')) throw notFound();
  return schedule;
}

function passesFilters({ db, query }: Call, schedule: ScheduleRow): boolean {
  // Each filter name maps to the ids the group holds, so single columns and lists such as
  // nivell_ids go through one test: the asked id must be among them.
  const held: Record<string, (number | null)[]> = {
    season_id: [schedule.season_id],
    location_id: [schedule.location_id],
    day_of_week: [schedule.day_of_week],
    nivell_id: schedule.nivell_ids,
    coach_id: coachesOf(db, schedule.id).map((assignment) => assignment.staff_id),
  };
  const day = query.optionalText('active_on');
  // Filters that are not sent let every group pass; is_active does so by being compared with
  // itself. The active_on range includes both end dates.
  return (
    (day === null || (schedule.start_date <= day && day <= schedule.end_date)) &&
    schedule.is_active === (query.optionalFlag('is_active') ?? schedule.is_active) &&
    Object.entries(held).every(([name, ids]) => !query.has(name) || ids.includes(query.int(name)))
  );
}

function filteredView({ db, query }: Call, schedule: ScheduleRow) {
  const staffId = query.optionalInt('coach_id');
  // The assignment fields describe the coach being filtered on. If no row matches, both stay
  // undefined.
  const assignment = coachesOf(db, schedule.id).find((row) => row.staff_id === staffId);
  return {
    ...adminScheduleView(db, schedule),
    coach_assignment_id: assignment?.id,
    coach_role: assignment && db.coachRoles.get(assignment.coach_role_id),
  };
}

function readRoutes(api: Api) {
  api.get('/admin/schedules', (call) => ({
    data: call.db.schedules
      .where((schedule) => passesFilters(call, schedule))
      .map((schedule) => filteredView(call, schedule)),
  }));

  api.get('/admin/activities/:id/schedules', ({ db, id }) => ({
    data: db.schedules
      .where({ activity_id: db.activities.get(id()).id })
      .map((schedule) => adminScheduleView(db, schedule)),
  }));

  api.get('/admin/activities/:activityId/schedules/:id', (call) => ({
    data: adminScheduleView(call.db, scheduleOfPath(call)),
  }));
}

/**
 * Only counts the differences. Callers pass a copy with the proposed values, which leaves the
 * stored group as it is.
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
  // A session counts if either hour differs; those that already match are neither written nor
  // counted.
  const sessions = futureSessionsOf(db, id).filter(
    (row) => row.start_time !== start_time || row.end_time !== end_time,
  );
  for (const session of sessions) db.sessions.update(session.id, { start_time, end_time });
  return sessions.length;
}

/**
 * The steps run in a fixed order: read and check, update the row, reconcile the sessions, then
 * retime them. A refusal must come before the update, or the group would be half changed.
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
  // Only a newly set limit below the enrolled count needs confirmation. With 12 enrolled, going
  // from 15 to 10 is refused until confirm is sent; resending an unchanged limit passes, and so
  // does null, which means no limit.
  if (
    !body.optionalFlag('confirm') &&
    limit !== null &&
    limit !== group.max_players &&
    limit < enrolled
  ) {
    throw new Refusal(409, `El grup té ${enrolled} inscrits, més que les ${limit} places noves.`);
  }

  // This compares the old weekday with the new one, so it has to be worked out before the update.
  const stopsWeekly = group.day_of_week !== null && changes.day_of_week === null;
  const dates_removed = body.dates('dates_to_remove').length;
  const { missing, dropped, kept } = reconcileSessions(db, db.schedules.update(group.id, changes));
  const range = { generated: missing.length, kept_with_attendance: kept.length };
  // The new hours are read from group, so this relies on the update above having changed that same
  // row object.
  const result = { sessions_reconciled: range, sessions_retimed: retimeSessions(db, group) };

  // The dropped count is reported under one name only, and the end of weekly recurrence takes
  // precedence: if dates were removed in the same request, dates_removed is not returned.
  if (stopsWeekly) return { ...result, sessions_recurrence_purged: dropped.length };
  if (dates_removed > 0)
    return { ...result, dates_removed, sessions_removed_with_dates: dropped.length };
  return { ...result, sessions_reconciled: { ...range, deleted: dropped.length } };
}

function writeRoutes(api: Api) {
  const GROUP_PATH = '/admin/activities/:activityId/schedules/:id';

  api.post('/admin/activities/:id/schedules', ({ db, id, body }) => {
    const group = createGroup(db, {
      ...readGroupFields(db, body),
      ...readCalendar(body),
      activity_id: db.activities.get(id()).id,
      season_id: db.seasons.get(body.int('season_id')).id,
      accepts_recoveries: body.optionalFlag('accepts_recoveries'),
    });
    // Coaches need the id of the group, so they are assigned once it exists.
    for (const coach of body.records('coaches')) assignCoach(db, group.id, coach);
    return { data: adminScheduleView(db, group) };
  });

  api.patch(GROUP_PATH, updateGroup);

  api.delete(GROUP_PATH, (call) => {
    const { id } = scheduleOfPath(call);
    // The group is only deactivated, and its row stays. Reconciling with the inactive row settles
    // which sessions go.
    reconcileSessions(call.db, call.db.schedules.update(id, { is_active: false }));
  });

  api.get(`${GROUP_PATH}/end-date-preview`, (call) => {
    const group = scheduleOfPath(call);
    // A start date is optional and falls back to the stored one, so an admin can preview a change
    // to the end alone.
    const start_date = call.query.optionalText('start_date') ?? group.start_date;
    return previewView(call.db, { ...group, start_date, end_date: call.query.date('end_date') });
  });

  // Applies the same change as the delete route, but to a copy, so the counts tell beforehand what
  // deactivating would do.
  api.get(`${GROUP_PATH}/deactivate-preview`, (call) =>
    previewView(call.db, { ...scheduleOfPath(call), is_active: false }),
  );
}

export function adminScheduleRoutes(api: Api) {
  readRoutes(api);
  writeRoutes(api);
}
