import { Refusal } from '../core/errors';
import type { Fields } from '../core/fields';
import type { ScheduleRow } from '../data/schedules';
import type { SessionRow } from '../data/sessions';
import type { Db } from '../db';
import { datesOf, newSession } from './sessions';

type Calendar = Pick<ScheduleRow, 'day_of_week' | 'dates' | 'start_date' | 'end_date'>;

export function weeklyCalendar(
  day_of_week: number,
  start_date: string,
  end_date: string,
): Calendar {
  if (end_date < start_date) throw new Refusal(422, "La data de fi és anterior a la d'inici.");
  return { day_of_week, dates: [], start_date, end_date };
}

export function chosenDatesCalendar(chosen: string[]): Calendar {
  const dates = [...new Set(chosen)].sort();
  const [start_date] = dates;
  if (!start_date) throw new Refusal(422, 'Cal com a mínim una data.');
  return { day_of_week: null, dates, start_date, end_date: dates.at(-1) ?? start_date };
}

const SPECIFIC_DATES = 2;

/** When a group meets, as its form tells it. An edited group keeps its `storedDates`. */
export function readCalendar(body: Fields, storedDates: string[] = []): Calendar {
  // Chosen dates bring their own range, and an event has one day.
  body.ignore('start_date', 'end_date');
  const weekday = body.optionalInt('day_of_week');
  if (body.optionalInt('recurrence_type_id') === SPECIFIC_DATES) {
    const removed = body.dates('dates_to_remove');
    return chosenDatesCalendar([
      ...storedDates.filter((date) => !removed.includes(date)),
      ...body.dates('dates'),
    ]);
  }
  const start = body.date('start_date');
  return weekday === null
    ? chosenDatesCalendar([start])
    : weeklyCalendar(weekday, start, body.date('end_date'));
}

/** The fields that every form of a group sends. */
export function readGroupFields(db: Db, body: Fields) {
  return {
    name: body.optionalText('name'),
    location_id: db.locations.get(body.int('location_id')).id,
    start_time: body.time('start_time'),
    end_time: body.time('end_time'),
    max_players: body.optionalInt('max_players'),
    birth_year_from: body.optionalInt('birth_year_from'),
    birth_year_to: body.optionalInt('birth_year_to'),
    gender_id: body.optionalInt('gender_id'),
    nivell_ids: body.ints('nivell_ids'),
    allows_recovery: body.optionalFlag('allows_recovery') ?? true,
    is_active: body.optionalFlag('is_active') ?? true,
  };
}

export function futureSessionsOf(db: Db, scheduleId: number): SessionRow[] {
  const today = db.clock.today();
  return db.sessions.where((row) => row.schedule_id === scheduleId && row.session_date >= today);
}

/** A session stays once its attendance is marked, or a make-up request or a booking names it. */
function mustStay(db: Db, { id: session_id }: SessionRow): boolean {
  return (
    db.attendance.has((row) => row.session_id === session_id && row.marked_at !== null) ||
    db.recoveryRequests.has({ session_id }) ||
    db.clubBookings.has({ session_id })
  );
}

/** What it would take for the future sessions to match the group. The past is never touched. */
export function sessionChanges(db: Db, group: ScheduleRow) {
  const due = group.is_active ? datesOf(group).filter((date) => date >= db.clock.today()) : [];
  const existing = futureSessionsOf(db, group.id);
  const surplus = existing.filter((session) => !due.includes(session.session_date));
  return {
    missing: due.filter((date) => !existing.some((session) => session.session_date === date)),
    dropped: surplus.filter((session) => !mustStay(db, session)),
    kept: surplus.filter((session) => mustStay(db, session)),
  };
}

export function reconcileSessions(db: Db, group: ScheduleRow) {
  const changes = sessionChanges(db, group);
  for (const date of changes.missing) db.sessions.insert(newSession(db, group, date));
  for (const { id: session_id } of changes.dropped) {
    db.attendance.removeWhere({ session_id });
    db.recoveryOptions.removeWhere({ session_id });
    db.sessions.remove(session_id);
  }
  return changes;
}

/** Adds a group together with its sessions. */
export function createGroup(db: Db, fields: Omit<ScheduleRow, 'id'>): ScheduleRow {
  const group = db.schedules.insert(fields);
  reconcileSessions(db, group);
  return group;
}
