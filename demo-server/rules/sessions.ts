/*
 * Works out when a group meets, builds the session row for one such day and tells who is expected
 * there. The roster is derived on each call from enrollments, bookings and attendance, so a change
 * in those shows at once. Dates and times are compared as text, which needs fixed-width strings
 * with the largest unit first.
 */
import { addDays, weekdayOf } from '../core/clock';
import { sortBy } from '../core/lists';
import type { ActivityRow } from '../data/activities';
import type { ScheduleRow } from '../data/schedules';
import type { SessionRow } from '../data/sessions';
import type { Db } from '../db';

/** The days on which a group meets. */
export function datesOf({ day_of_week, dates, start_date, end_date }: ScheduleRow): string[] {
  // A group without a weekday meets on its listed dates, returned as the row's own array and not a
  // copy.
  if (day_of_week === null) return dates;
  const weekly: string[] = [];
  // Adding 7 before the remainder keeps the shift between 0 and 6. From weekday 4 to weekday 2 it
  // is (2 - 4 + 7) % 7 = 5 days; on the same weekday it is 0. The end date itself is included.
  const first = addDays(start_date, (day_of_week - weekdayOf(start_date) + 7) % 7);
  for (let date = first; date <= end_date; date = addDays(date, 7)) weekly.push(date);
  return weekly;
}

export function newSession(db: Db, schedule: ScheduleRow, date: string): Omit<SessionRow, 'id'> {
  // A holiday still yields a row, marked 'holiday', unless the group's activity is exempt.
  const holiday = db.holidays.first(
    (row) => row.date === date && !row.exempt_activity_ids.includes(schedule.activity_id),
  );
  return {
    schedule_id: schedule.id,
    session_date: date,
    start_time: schedule.start_time,
    end_time: schedule.end_time,
    status: holiday ? 'holiday' : 'scheduled',
    cancellation_reason: null,
    holiday_name: holiday?.name ?? null,
  };
}

/** The ids of the children who belonged to the group on the session's day. */
export function enrolledOn(db: Db, { schedule_id, session_date }: SessionRow): number[] {
  // The day of leaving is excluded: a child unenrolled on 2026-11-18 counts on the 17th but not on
  // the 18th.
  return db.enrollments
    .where(
      (row) =>
        row.schedule_id === schedule_id &&
        row.enrolled_at <= session_date &&
        (row.unenrolled_at === null || row.unenrolled_at > session_date),
    )
    .map((row) => row.player_id);
}

/** Who is expected: the group's children, those booked in, and any recorded, as for a make-up. */
export function rosterOf(db: Db, session: SessionRow): number[] {
  const others = [
    ...db.clubBookings.where({ session_id: session.id, status: 'confirmed' }),
    ...db.attendance.where((row) => row.session_id === session.id),
  ];
  // The set drops repeats, such as an enrolled child who also has an attendance row.
  return [...new Set([...enrolledOn(db, session), ...others.map((row) => row.player_id)])];
}

export function hoursUntilStart(db: Db, session: SessionRow): number {
  return db.clock.hoursUntil(session.session_date, session.start_time);
}

export function activityOf(db: Db, session: SessionRow): ActivityRow {
  return db.activities.get(db.schedules.get(session.schedule_id).activity_id);
}

export function inTimeOrder(sessions: SessionRow[]): SessionRow[] {
  return sortBy(sessions, (session) => session.session_date + session.start_time);
}
