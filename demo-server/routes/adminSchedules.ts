/*
 * Serves groups and their coaches for reading, across all activities or within one. The general
 * list passes each group through passesFilters and then through filteredView, which adds the
 * assignment of the coach asked for. Paths that name an activity and a group go through
 * scheduleOfPath, which the write routes share.
 */
import type { Api, Call } from '../core/api';
import { notFound } from '../core/errors';
import type { ScheduleRow } from '../data/schedules';
import { coachesOf } from '../rules/groups';
import { adminScheduleView, scheduleCoachView } from '../views/schedules';

/** The group of a path that names both its activity and itself. */
export function scheduleOfPath({ db, id }: Call): ScheduleRow {
  const schedule = db.schedules.get(id());
  // A group reached under another activity counts as not found: group 7 of activity 3 can't be
  // opened through activity 4.
  if (schedule.activity_id !== id('activityId')) throw notFound();
  return schedule;
}

/**
 * A group must meet all filters sent, and a filter that was not sent lets it through.
 */
function passesFilters({ db, query }: Call, schedule: ScheduleRow): boolean {
  // Each key is both the name of a query parameter and the ids the group holds for it. Single
  // values are wrapped in a list so that one test serves them all; with nivell_ids of 2 and 5,
  // nivell_id=5 matches and nivell_id=3 does not. A null weekday matches no number.
  const held: Record<string, (number | null)[]> = {
    season_id: [schedule.season_id],
    location_id: [schedule.location_id],
    day_of_week: [schedule.day_of_week],
    nivell_id: schedule.nivell_ids,
    coach_id: coachesOf(db, schedule.id).map((assignment) => assignment.staff_id),
  };
  const day = query.optionalText('active_on');
  // Both ends of the period count as active, and the dates are compared as text. Without is_active
  // in the query the group is compared with its own value, which always holds.
  return (
    (day === null || (schedule.start_date <= day && day <= schedule.end_date)) &&
    schedule.is_active === (query.optionalFlag('is_active') ?? schedule.is_active) &&
    Object.entries(held).every(([name, ids]) => !query.has(name) || ids.includes(query.int(name)))
  );
}

function filteredView({ db, query }: Call, schedule: ScheduleRow) {
  // Without coach_id this is null and is expected to match no assignment, so both coach fields
  // below stay undefined.
  const staffId = query.optionalInt('coach_id');
  const assignment = coachesOf(db, schedule.id).find((row) => row.staff_id === staffId);
  return {
    ...adminScheduleView(db, schedule),
    coach_assignment_id: assignment?.id,
    coach_role: assignment && db.coachRoles.get(assignment.coach_role_id),
  };
}

export function adminScheduleRoutes(api: Api) {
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

  api.get('/admin/schedules/:id/coaches', ({ db, id, query }) => {
    const schedule_id = db.schedules.get(id()).id;
    // With history the stored assignments of the group are all given; otherwise the choice is left
    // to coachesOf, the same rule the list's coach filter uses.
    const assignments = query.optionalFlag('history')
      ? db.scheduleCoaches.where({ schedule_id })
      : coachesOf(db, schedule_id);
    return { data: assignments.map((assignment) => scheduleCoachView(db, assignment)) };
  });
}
