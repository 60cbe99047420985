/*
 * Assigns a coach to a group from submitted fields, refusing one who already coaches it.
 */
import { Refusal } from '../core/errors';
import type { Fields } from '../core/fields';
import type { Db } from '../db';
import { coachesOf } from './groups';

export function assignCoach(db: Db, scheduleId: number, coach: Fields): void {
  const staff_id = db.staff.get(coach.int('staff_id')).id;
  // coachesOf leaves out closed assignments, so a former coach can return, with a new row.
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
