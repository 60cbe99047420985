/*
 * Shapes sessions for the API at three depths: one child's attendance, the full session, and a
 * short summary with names in place of ids. A session reaches its activity and location through
 * its schedule, so a change to the schedule shows in its sessions too. The attendance view also
 * serves a child for whom no row exists yet.
 */
import type { Session, SessionAttendance, SessionSummary } from '@/api-client';

import type { SessionRow } from '../data/sessions';
import type { Db } from '../db';
import { attendanceOf, BLANK_ATTENDANCE, isRecoverable } from '../rules/attendance';
import { coachesOf } from '../rules/groups';
import { rosterOf } from '../rules/sessions';
import { personRef } from './names';
import { staffName } from './users';

export function attendanceView(db: Db, session: SessionRow, playerId: number): SessionAttendance {
  const row = attendanceOf(db, session.id, playerId);
  // Without a row the blank fields keep the record in its usual shape; id is then null and
  // recovery_eligible false.
  const fields = row ?? BLANK_ATTENDANCE;
  // Today still counts as to come: an unmarked session of today shows 'expected', while one of
  // yesterday gets no fallback name. A stored status wins over both.
  const unmarked = session.session_date >= db.clock.today() ? 'expected' : undefined;
  return {
    id: row?.id ?? null,
    player: personRef(db.players.get(playerId)),
    status: db.attendanceStatuses.first({ name: fields.status ?? unmarked }) ?? null,
    marked_at: fields.marked_at,
    intent_to_attend: fields.intent_to_attend,
    notice_was_on_time: fields.notice_was_on_time,
    is_recovery: fields.is_recovery,
    recovery_eligible: row !== undefined && isRecoverable(db, row),
    justification_type: db.justificationTypes.find(fields.justification_type_id),
  };
}

/** A session without any child's attendance, fit for anybody to see. */
export function sessionView(db: Db, session: SessionRow): Session {
  // The schedule owns allows_recovery, yet the response carries it twice, at the top and inside
  // the activity.
  const { name, activity_id, location_id, allows_recovery } = db.schedules.get(session.schedule_id);
  const activity = db.activities.get(activity_id);
  return {
    ...session,
    schedule_name: name,
    activity: {
      id: activity.id,
      name: activity.name,
      activity_type: db.activityTypes.get(activity.activity_type_id),
      allows_recovery,
    },
    allows_recovery,
    location: db.locations.get(location_id),
    coaches: coachesOf(db, session.schedule_id).map((assignment) => ({
      full_name: staffName(db, assignment.staff_id),
      role: db.coachRoles.get(assignment.coach_role_id).label,
    })),
    players_count: rosterOf(db, session).length,
  };
}

/**
 * The times are copied from the row as they stand. The view of a recovery option spreads this
 * summary first and lays its own hours over it.
 */
export function sessionSummaryView(db: Db, session: SessionRow): SessionSummary {
  const schedule = db.schedules.get(session.schedule_id);
  return {
    id: session.id,
    session_date: session.session_date,
    start_time: session.start_time,
    end_time: session.end_time,
    activity_name: db.activities.get(schedule.activity_id).name,
    schedule_name: schedule.name,
    location_name: db.locations.get(schedule.location_id).name,
  };
}
