/*
 * Manages the coaches and players of a group. Leaving is recorded as a date on the row and not as
 * a deletion, which is what lets the list routes show either current members or the whole history.
 * Adding and moving a player share enroll, so both obey the same duplicate and capacity checks.
 */
import type { Api } from '../../core/api';
import { Refusal } from '../../core/errors';
import type { Db } from '../../db';
import { joinGroup } from '../../rules/enrollments';
import { assignCoach, coachesOf, enrollmentsIn } from '../../rules/groups';
import { groupEnrollmentView } from '../../views/groupEnrollments';
import { scheduleCoachView } from '../../views/schedules';

function enroll(db: Db, scheduleId: number, playerId: number): void {
  const { max_players } = db.schedules.get(scheduleId);
  const enrolled = enrollmentsIn(db, scheduleId);
  // This comes before the capacity check, so a player already in a full group is told so instead
  // of that the group is full.
  if (enrolled.some((row) => row.player_id === playerId))
    throw new Refusal(409, 'Ja és en aquest grup.');
  // A null max_players means no limit. With a limit of 12, the twelfth player gets in and the
  // thirteenth is refused.
  if (max_players !== null && enrolled.length >= max_players)
    throw new Refusal(409, 'El grup és ple.');
  joinGroup(db, scheduleId, db.players.get(playerId).id);
}

export function adminScheduleMemberRoutes(api: Api) {
  api.get('/admin/schedules/:id/coaches', ({ db, id, query }) => {
    const schedule_id = db.schedules.get(id()).id;
    // With the history flag, all assignments of the group are read, ended ones included.
    const assignments = query.optionalFlag('history')
      ? db.scheduleCoaches.where({ schedule_id })
      : coachesOf(db, schedule_id);
    return { data: assignments.map((assignment) => scheduleCoachView(db, assignment)) };
  });

  api.post('/admin/schedules/:id/coaches', ({ db, id, body }) => {
    assignCoach(db, db.schedules.get(id()).id, body);
  });

  api.delete('/admin/schedule-coaches/:id', ({ db, id }) => {
    // Setting the date keeps the row available to the history list.
    db.scheduleCoaches.update(id(), { unassigned_at: db.clock.today() });
  });

  api.get('/admin/schedules/:id/enrollments', ({ db, id, query }) => {
    const schedule_id = db.schedules.get(id()).id;
    const rows = query.optionalFlag('history')
      ? db.enrollments.where({ schedule_id })
      : enrollmentsIn(db, schedule_id);
    return { data: rows.map((row) => groupEnrollmentView(db, row)) };
  });

  api.post('/admin/schedules/:id/enrollments', ({ db, id, body }) => {
    enroll(db, id(), body.int('player_id'));
  });

  api.delete('/admin/schedule-enrollments/:id', ({ db, id }) => {
    db.enrollments.update(id(), { unenrolled_at: db.clock.today() });
  });

  api.post('/admin/schedule-enrollments/:id/move', ({ db, id, body }) => {
    const enrollment = db.enrollments.get(id());
    // Joining comes first: if the destination is full or already has the player, the refusal is
    // thrown before the old enrollment is closed, and the player keeps the current place.
    enroll(db, body.int('destination_schedule_id'), enrollment.player_id);
    enrollment.unenrolled_at = db.clock.today();
  });
}
