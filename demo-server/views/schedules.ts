/*
 * Shapes schedules and their coach assignments for the API, putting names and records beside the
 * ids. The schedule view goes from the schedule to its activity and from there to the activity's
 * type. It fetches the coach assignments once and fills two fields from them, so the full records
 * and the plain names share one order.
 */
import type { Schedule, ScheduleCoach } from '@/api-client';

import type { ScheduleCoachRow, ScheduleRow } from '../data/schedules';
import type { Db } from '../db';
import { coachesOf, enrollmentsIn } from '../rules/groups';
import { namedRef } from './names';
import { staffName } from './users';

export function scheduleCoachView(db: Db, assignment: ScheduleCoachRow): ScheduleCoach {
  const full_name = staffName(db, assignment.staff_id);
  return {
    id: assignment.id,
    staff: { id: assignment.staff_id, full_name },
    full_name,
    coach_role: db.coachRoles.get(assignment.coach_role_id),
    assigned_at: assignment.assigned_at,
    unassigned_at: assignment.unassigned_at,
  };
}

/**
 * The row is spread first, so a computed field wins over a column of the same name. A null
 * day_of_week means specific dates; any other value, 0 included, makes the schedule weekly.
 */
export function adminScheduleView(db: Db, schedule: ScheduleRow): Schedule {
  const activity = db.activities.get(schedule.activity_id);
  const type = db.activityTypes.get(activity.activity_type_id);
  const coaches = coachesOf(db, schedule.id);
  return {
    ...schedule,
    activity: { id: activity.id, name: activity.name, is_club: type.is_club },
    activity_type_name: type.name,
    location: namedRef(db.locations.get(schedule.location_id)),
    recurrence_type: { code: schedule.day_of_week === null ? 'specific_dates' : 'weekly' },
    enrollments_active_count: enrollmentsIn(db, schedule.id).length,
    nivells: schedule.nivell_ids.map((id) => db.nivells.get(id)),
    school_only: activity.school_id !== null,
    coaches: coaches.map((assignment) => scheduleCoachView(db, assignment)),
    active_coach_names: coaches.map((assignment) => staffName(db, assignment.staff_id)),
  };
}
