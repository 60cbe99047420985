/*
 * Lists the holidays between two dates, sorted by date, each with the view of its exempt
 * activities.
 */
import type { Holiday } from '@/api-client';

import type { Api } from '../core/api';
import { sortBy } from '../core/lists';
import type { HolidayRow } from '../data/holidays';
import type { Db } from '../db';
import { exemptActivitiesView } from '../views/holidays';

function holidayView(db: Db, { date, name, exempt_activity_ids }: HolidayRow): Holiday {
  const live_activities = exemptActivitiesView(db, exempt_activity_ids);
  return { date, name, live_activities };
}

export function holidayRoutes(api: Api) {
  api.get('/holidays', ({ db, query }) => {
    const [from, to] = [query.date('from'), query.date('to')];
    // Both ends are included, so equal from and to dates give a single day.
    const holidays = db.holidays.where(({ date }) => date >= from && date <= to);
    return { data: sortBy(holidays, ({ date }) => date).map((row) => holidayView(db, row)) };
  });
}
