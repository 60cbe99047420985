/*
 * Words the name, dates, hours and place of a group for display. Absent parts are left to the join
 * helpers, so a group with few fields still gives a tidy line.
 */
import type { Schedule } from '@/api-client';
import { t, tCode } from '@/i18n';
import { formatDate, timeRange } from '@/lib/dates';
import { joinFilled, joinWithDots } from '@/lib/text';

/** An unnamed group goes by its day and hours. */
export function groupTitle(group: Schedule): string {
  // Only null or undefined counts as unnamed; an empty name is returned as it is.
  if (group.name != null) return group.name;
  const day = group.day_of_week
    ? tCode('days.abbr', group.day_of_week)
    : t('admin.activityDetail.eventAbbr');
  return joinFilled(' ', [day, joinFilled('–', [group.start_time, group.end_time])]);
}

export function groupDates(group: Schedule): string {
  return joinFilled(' → ', [formatDate(group.start_date), formatDate(group.end_date)]);
}

/** "Dilluns · 17:30–18:45 · Camp 2 · 21/09/2026 → 05/04/2027" */
export function groupWhenAndWhere(group: Schedule): string {
  // Without a weekday the hours are left out along with the day, leaving the place and the dates.
  const weekly = group.day_of_week
    ? [tCode('days.full', group.day_of_week), timeRange(group.start_time, group.end_time)]
    : [];
  return joinWithDots(...weekly, group.location?.name, groupDates(group));
}
