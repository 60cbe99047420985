import { sortBy } from '../core/lists';
import type { SessionRow } from '../data/sessions';
import type { Db } from '../db';
import { hoursUntilStart } from './sessions';

const MOST_CANDIDATES = 12;

/** The next sessions of other groups that could stand in for a lost one, up to the day `until`. */
export function makeUpCandidates(db: Db, lost: SessionRow, until: string | null): SessionRow[] {
  const groupOf = (day: SessionRow) => db.schedules.get(day.schedule_id);
  const days = db.sessions
    .where((day) => day.status === 'scheduled' && (until === null || day.session_date <= until))
    .filter((day) => day.schedule_id !== lost.schedule_id && hoursUntilStart(db, day) > 0)
    .filter((day) => groupOf(day).accepts_recoveries ?? groupOf(day).allows_recovery);
  return sortBy(days, (day) => day.session_date + day.start_time).slice(0, MOST_CANDIDATES);
}

/** Puts the days before the family, in place of any offered earlier. */
export function proposeDays(db: Db, request_id: number, days: SessionRow[]): void {
  db.recoveryOptions.removeWhere({ request_id });
  for (const day of days) {
    db.recoveryOptions.insert({ request_id, session_id: day.id, selected_at: null });
  }
  db.recoveryRequests.update(request_id, { status: 'options_proposed' });
}
