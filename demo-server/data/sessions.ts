/*
 * Derives the sessions from the schedules table, one for each date that `datesOf` yields, and
 * gives each a computable id so that `SESSION` can name some of them in advance.
 */
import type { SessionStatus } from '@/api-client';

import type { Row } from '../core/table';
import type { Db } from '../db';
import { SESSION, sessionId } from '../ids';
import { datesOf, newSession } from '../rules/sessions';
import { FIRST_WEEK } from './schedules';

export type SessionRow = Row & {
  schedule_id: number;
  session_date: string;
  start_time: string;
  end_time: string;
  status: SessionStatus;
  cancellation_reason: string | null;
  holiday_name: string | null;
};

const CANCELLATION = { status: 'cancelled', cancellation_reason: 'Goteres al pavelló' } as const;

export function seedSessions(db: Db): SessionRow[] {
  return db.schedules.all().flatMap((schedule) => {
    // Dates are numbered by position. For a group starting in week -8, its ninth date gets -8 + 8
    // = 0, this week's index.
    const firstIndex = schedule.day_of_week === null ? 0 : FIRST_WEEK;
    return datesOf(schedule).map((date, index) => {
      const id = sessionId(schedule.id, firstIndex + index);
      const session = { id, ...newSession(db, schedule, date) };
      // The cancellation is spread last so that it replaces the status set by `newSession`.
      return id === SESSION.cancelled ? { ...session, ...CANCELLATION } : session;
    });
  });
}
