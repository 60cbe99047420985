import type { AttendanceRow, JustificationTypeRow } from '../data/attendance';
import type { SessionRow } from '../data/sessions';
import type { Db } from '../db';
import { JUSTIFICATION } from '../ids';
import { hoursUntilStart } from './sessions';

export const BLANK_ATTENDANCE = {
  status: null,
  marked_at: null,
  intent_to_attend: null,
  notice_was_on_time: null,
  is_recovery: false,
  justification_type_id: null,
} satisfies Partial<AttendanceRow>;

export function attendanceOf(db: Db, sessionId: number, playerId: number) {
  return db.attendance.first((row) => row.session_id === sessionId && row.player_id === playerId);
}

/** Changes a child's row at a session, creating it when there is none. */
export function recordAttendance(
  db: Db,
  sessionId: number,
  playerId: number,
  changes: Partial<AttendanceRow>,
): AttendanceRow {
  const row =
    attendanceOf(db, sessionId, playerId) ??
    db.attendance.insert({ ...BLANK_ATTENDANCE, session_id: sessionId, player_id: playerId });
  return db.attendance.update(row.id, changes);
}

/** A declared absence can be made up when it gave a reason; an undeclared one, once marked. */
export function isRecoverable(db: Db, row: AttendanceRow): boolean {
  const schedule = db.schedules.get(db.sessions.get(row.session_id).schedule_id);
  if (!schedule.allows_recovery || row.is_recovery || row.status === 'present') return false;
  if (row.intent_to_attend === false) return row.justification_type_id !== null;
  return row.status === 'absent';
}

/** The reasons whose notice can still be given. Those that ask for none always can. */
export function eligibleJustifications(db: Db, session: SessionRow): JustificationTypeRow[] {
  const notice = Math.max(0, hoursUntilStart(db, session));
  return db.justificationTypes.where(
    (type) => type.id !== JUSTIFICATION.academyCancellation && type.min_notice_hours <= notice,
  );
}
