/*
 * Two days off whose dates follow the demo clock, so they never age; the second leaves out the
 * technique activity through its exempt list.
 */
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { ACTIVITY } from '../ids';

export type HolidayRow = Row & { date: string; name: string; exempt_activity_ids: number[] };

export function seedHolidays({ clock }: Db): HolidayRow[] {
  return numbered([
    { date: clock.weekday(-5, 5), name: 'Dia de lliure disposició', exempt_activity_ids: [] },
    { date: clock.weekday(3, 1), name: 'Festa local', exempt_activity_ids: [ACTIVITY.technique] },
  ]);
}
