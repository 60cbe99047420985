import { addDays } from '../core/clock';
import type { SessionRow } from '../data/sessions';
import type { Db } from '../db';
import { hoursUntilStart, inTimeOrder } from './sessions';

const MOST_CANDIDATES = 12;

/** The window of an absence for which no reason has been given yet. */
const DEFAULT_WINDOW_WEEKS = 6;

/** The last day on which a session lost for that reason can be made up. */
export function windowUntil(db: Db, lost: SessionRow, justificationId: number | null): string {
  const weeks = db.justificationTypes.find(justificationId)?.recovery_window_weeks;
  return addDays(lost.session_date, (weeks ?? DEFAULT_WINDOW_WEEKS) * 7);
}

/** The next sessions of other groups that could stand in for a lost one, up to the day `until`. */
export function makeUpCandidates(db: Db, lost: SessionRow, until: string | null): SessionRow[] {
  const groupOf = (day: SessionRow) => db.schedules.get(day.schedule_id);
  const days = db.sessions
    .where((day) => day.status === 'scheduled' && (until === null || day.session_date <= until))
    .filter((day) => day.schedule_id !== lost.schedule_id && hoursUntilStart(db, day) > 0)
    .filter((day) => groupOf(day).accepts_recoveries ?? groupOf(day).allows_recovery);
  return inTimeOrder(days).slice(0, MOST_CANDIDATES);
}

/** Puts the days before the family, in place of any offered earlier. */
export function proposeDays(db: Db, request_id: number, days: SessionRow[]): void {
  db.recoveryOptions.removeWhere({ request_id });
  for (const day of days) {
    db.recoveryOptions.insert({ request_id, session_id: day.id, selected_at: null });
  }
  db.recoveryRequests.update(request_id, { status: 'options_proposed' });
}
