/*
 * Builds two attendance reports for administrators: presence statistics over a date range, and the
 * upcoming sessions whose children have not yet said whether they will come. The statistics start
 * from one filtered list of marked rows, which is then split by status, by schedule and by player
 * with the same rounding. The unconfirmed report starts from the scheduled sessions of the next
 * hours, checks the roster of each, and drops those where everyone has answered.
 */
import type { AttendanceStats, UnconfirmedSession } from '@/api-client';

import type { Api } from '../../core/api';
import { sortBy } from '../../core/lists';
import type { AttendanceRow } from '../../data/attendance';
import type { SessionRow } from '../../data/sessions';
import type { Db } from '../../db';
import { attendanceOf } from '../../rules/attendance';
import { hoursUntilStart, inTimeOrder, rosterOf } from '../../rules/sessions';
import { fullName } from '../../views/names';
import { sessionSummaryView } from '../../views/sessions';

/**
 * Keeps one decimal: 2 of 3 rounds 666.67 to 667 and gives 66.7. An empty total gives 0 instead of
 * NaN.
 */
function percent(part: number, total: number): number {
  return total === 0 ? 0 : Math.round((1000 * part) / total) / 10;
}

function presenceOf(rows: AttendanceRow[]) {
  // `recovery` counts as attendance, so 3 present and 1 recovery in 5 rows give 80.
  const present = rows.filter(({ status }) => status === 'present' || status === 'recovery').length;
  return { present, total: rows.length, pct: percent(present, rows.length) };
}

function statsView(db: Db, from: string, to: string): AttendanceStats {
  const sessionOf = (row: AttendanceRow) => db.sessions.get(row.session_id);
  const marked = db.attendance.where((row) => {
    const date = sessionOf(row).session_date;
    // Both ends are included. The comparison is between strings, so it needs dates written year
    // first.
    return row.marked_at !== null && date >= from && date <= to;
  });

  const byStatus = db.attendanceStatuses.all().map(({ name, label }) => {
    const count = marked.filter(({ status }) => status === name).length;
    return { name, label, count, pct: percent(count, marked.length) };
  });
  const perSchedule = db.schedules.all().map(({ id, name, activity_id }) => ({
    schedule_id: id,
    schedule_name: name,
    activity_name: db.activities.get(activity_id).name,
    ...presenceOf(marked.filter((row) => sessionOf(row).schedule_id === id)),
  }));
  const perPlayer = db.players.all().map((player) => ({
    player_id: player.id,
    full_name: fullName(player),
    subtitle: db.categories.find(player.category_id)?.name,
    ...presenceOf(marked.filter((row) => row.player_id === player.id)),
  }));

  // `present_pct` is null when nothing was marked, which tells an empty range from a real 0.
  // Groups without marked rows are left out.
  return {
    range: { from, to },
    total_marked: marked.length,
    present_pct: marked.length > 0 ? presenceOf(marked).pct : null,
    by_status: byStatus.filter(({ count }) => count > 0),
    per_schedule: perSchedule.filter(({ total }) => total > 0),
    per_player: sortBy(perPlayer, ({ pct }) => pct).filter(({ total }) => total > 0),
  };
}

function unconfirmedView(db: Db, session: SessionRow) {
  const { id, ...summary } = sessionSummaryView(db, session);
  // A missing attendance row and an unset intent both count as unconfirmed; only true or false is
  // an answer.
  const unconfirmed_players = rosterOf(db, session)
    .filter((playerId) => typeof attendanceOf(db, id, playerId)?.intent_to_attend !== 'boolean')
    .map((player_id) => ({ player_id, full_name: fullName(db.players.get(player_id)) }));
  return { ...summary, session_id: id, unconfirmed_players } satisfies UnconfirmedSession;
}

export function adminAttendanceRoutes(api: Api) {
  api.get('/admin/attendance/stats', ({ db, query }) => ({
    data: statsView(db, query.date('from'), query.date('to')),
  }));

  api.get('/admin/attendance/unconfirmed', ({ db, query }) => {
    const within_hours = query.int('within_hours');
    const soon = db.sessions.where((session) => {
      const hours = hoursUntilStart(db, session);
      return session.status === 'scheduled' && hours >= 0 && hours <= within_hours;
    });
    const data = inTimeOrder(soon)
      .map((session) => unconfirmedView(db, session))
      .filter((session) => session.unconfirmed_players.length > 0);
    // Counts a child once per session, so one with two unconfirmed sessions adds 2.
    const total_unconfirmed_players = data.flatMap((row) => row.unconfirmed_players).length;
    return { data, meta: { within_hours, total_sessions: data.length, total_unconfirmed_players } };
  });
}
