/*
 * Turns an absence row into the API's record of a session that may be made up, with the date its
 * window runs to.
 */
import type { RecoverableSession } from '@/api-client';

import { addDays } from '../core/clock';
import type { AttendanceRow } from '../data/attendance';
import type { Db } from '../db';
import { sessionSummaryView } from './sessions';

/** The window of an absence for which no reason has been given yet. */
const DEFAULT_WINDOW_WEEKS = 6;

export function recoverableSessionView(db: Db, absence: AttendanceRow): RecoverableSession {
  const { session_id, player_id, justification_type_id } = absence;
  const { activity_name, session_date } = sessionSummaryView(db, db.sessions.get(session_id));
  const reason = db.justificationTypes.find(justification_type_id);
  // The default also covers a reason whose own window is null, while a window of 0 weeks is kept.
  // With 6 weeks, a session on 2 March gives 13 April.
  const weeks = reason?.recovery_window_weeks ?? DEFAULT_WINDOW_WEEKS;
  return {
    session_id,
    player_id,
    justification_type_id,
    activity_name,
    session_date,
    window_until: addDays(session_date, weeks * 7),
  };
}
