/*
 * Finds the current enrollments and coach assignments, starting from a group, a player or a user,
 * and adds new assignments. A row is current while its unenrolled_at or unassigned_at is null, so
 * closing a row with a date is enough to take it out of these lists.
 */
import { Refusal } from '../core/errors';
import type { Fields } from '../core/fields';
import type { EnrollmentRow, ScheduleCoachRow, ScheduleRow } from '../data/schedules';
import type { UserRow } from '../data/users';
import type { Db } from '../db';

// Enrollments and coach assignments keep their history; these give the current ones.

export function enrollmentsIn(db: Db, scheduleId: number): EnrollmentRow[] {
  return db.enrollments.where({ schedule_id: scheduleId, unenrolled_at: null });
}

export function enrollmentsOf(db: Db, playerId: number): EnrollmentRow[] {
  return db.enrollments.where({ player_id: playerId, unenrolled_at: null });
}

/**
 * Tests the enrollment alone, so a group that is no longer active still appears while the
 * enrollment is open.
 */
export function groupsOf(db: Db, playerId: number): ScheduleRow[] {
  return enrollmentsOf(db, playerId).map((enrollment) => db.schedules.get(enrollment.schedule_id));
}

export function coachesOf(db: Db, scheduleId: number): ScheduleCoachRow[] {
  return db.scheduleCoaches.where({ schedule_id: scheduleId, unassigned_at: null });
}

/**
 * Goes from the user to an active staff row and from there to the open assignments. Without an
 * active staff row the list is empty, even if assignments are still open.
 */
export function groupIdsCoachedBy(db: Db, user: UserRow): number[] {
  const staff = db.staff.first({ user_id: user.id, is_active: true });
  if (!staff) return [];
  return db.scheduleCoaches
    .where({ staff_id: staff.id, unassigned_at: null })
    .map((assignment) => assignment.schedule_id);
}

/**
 * Looks at the group's own flag, not at its end date.
 */
export function activeGroupsOf(db: Db, activityId: number): ScheduleRow[] {
  return db.schedules.where({ activity_id: activityId, is_active: true });
}

export function assignCoach(db: Db, scheduleId: number, coach: Fields): void {
  const staff_id = db.staff.get(coach.int('staff_id')).id;
  if (coachesOf(db, scheduleId).some((row) => row.staff_id === staff_id)) {
    throw new Refusal(409, 'Ja és entrenador del grup.');
  }
  db.scheduleCoaches.insert({
    schedule_id: scheduleId,
    staff_id,
    coach_role_id: db.coachRoles.get(coach.int('coach_role_id')).id,
    assigned_at: db.clock.today(),
    unassigned_at: null,
  });
}
