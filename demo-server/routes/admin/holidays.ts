/*
 * Keeps the holiday calendar and carries every change over to the sessions already stored for that
 * date. Each write changes the holidays first and calls reschedule afterwards, because the new
 * session status has to be worked out from the changed calendar. The counts of changed sessions go
 * back to the caller, as meta after a create or an edit and as data after a delete.
 */
import type { AdminHoliday } from '@/api-client';

import type { Api } from '../../core/api';
import { Refusal } from '../../core/errors';
import type { Fields } from '../../core/fields';
import { sortBy } from '../../core/lists';
import type { Db } from '../../db';
import { hoursUntilStart, newSession } from '../../rules/sessions';
import { exemptActivitiesView } from '../../views/holidays';

function changesIn(body: Fields) {
  return { name: body.text('name'), exempt_activity_ids: body.ints('exempt_activity_ids') };
}

/** Brings the day's future sessions into line with the holidays, and counts those that changed. */
function reschedule(db: Db, date: string) {
  const impact = { sessions_marked: 0, sessions_restored: 0 };
  for (const session of db.sessions.where({ session_date: date })) {
    // Cancelled sessions stay cancelled, and those whose start has passed (negative hours) keep
    // the status they had.
    if (session.status === 'cancelled' || hoursUntilStart(db, session) < 0) continue;
    const { status, holiday_name } = newSession(db, db.schedules.get(session.schedule_id), date);
    // A change to 'holiday' counts as marked, a change to anything else as restored. The update
    // below runs even when the status is equal, so a renamed holiday reaches its sessions without
    // being counted.
    if (status !== session.status) {
      impact[status === 'holiday' ? 'sessions_marked' : 'sessions_restored'] += 1;
    }
    db.sessions.update(session.id, { status, holiday_name });
  }
  return impact;
}

export function adminHolidayRoutes(api: Api) {
  api.get('/admin/holidays', ({ db }) => ({
    data: sortBy(db.holidays.all(), ({ date }) => date).map(
      ({ exempt_activity_ids, ...holiday }): AdminHoliday => ({
        ...holiday,
        exempt_activities: exemptActivitiesView(db, exempt_activity_ids),
      }),
    ),
  }));

  api.post('/admin/holidays', ({ db, body }) => {
    const date = body.date('date');
    if (db.holidays.has({ date })) throw new Refusal(409, 'Aquest dia ja és festiu.');
    const data = db.holidays.insert({ date, ...changesIn(body) });
    return { data, meta: reschedule(db, date) };
  });

  api.patch('/admin/holidays/:id', ({ db, id, body }) => {
    // The date is not among the fields read, so an edit stays on its day and one reschedule is
    // enough.
    const data = db.holidays.update(id(), changesIn(body));
    return { data, meta: reschedule(db, data.date) };
  });

  api.delete('/admin/holidays/:id', ({ db, id }) => {
    // The date is read before the row goes, since reschedule needs it afterwards.
    const { date } = db.holidays.get(id());
    db.holidays.remove(id());
    return { data: reschedule(db, date) };
  });
}
