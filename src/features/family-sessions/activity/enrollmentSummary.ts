/*
 * Condenses a child's sessions into one row per group, or per week for activities organised by
 * weeks. Sessions are gathered under a shared key while their distinct schedules are counted. The
 * first session of a group then supplies the row's texts, and the activity count is taken from the
 * finished rows.
 */
import type { Session } from '@/api-client';
import { t, tCode } from '@/i18n';
import { parseDate, timeRange, weekdayOf } from '@/lib/dates';
import { weekLabel } from '@/lib/isoWeek';
import { groupNameOf } from '@/lib/sessionLabels';
import { joinWithDots } from '@/lib/text';

import { groupKey } from './groupKey';

export type EnrollmentSummaryRow = {
  key: string;
  activityName: string;
  groupName: string | null;
  day: string;
  time: string;
  location: string;
};

function weekdayText(sessionDate: string): string {
  const date = parseDate(sessionDate);
  // A date that cannot be parsed gives an empty text instead of an error.
  return date ? tCode('days.full', weekdayOf(date)) : '';
}

function summaryRow(key: string, first: Session, groupCount: number): EnrollmentSummaryRow {
  // "Setmana 3 — Dilluns" yields "Setmana 3", which then takes the place of the weekday, and the
  // group name is left out.
  const week = weekLabel(first.schedule_name);
  // With a single schedule this is false and adds nothing to the text. With two, the day reads
  // "Setmana 3 · 2 dies".
  const days = groupCount > 1 && `${groupCount} ${t('enroll.weekDaysSuffix')}`;
  return {
    key,
    activityName: first.activity?.name ?? '—',
    groupName: week ? null : groupNameOf(first.schedule_name, first.activity?.name),
    day: joinWithDots(week ?? weekdayText(first.session_date), days),
    time: timeRange(first.start_time, first.end_time),
    location: first.location?.name ?? '',
  };
}

/** The groups that a child's coming sessions belong to. Going to one for a make-up is no enrolment. */
export function buildEnrollmentSummary(sessions: readonly Session[]): EnrollmentSummaryRow[] {
  const groups = new Map<string, { first: Session; scheduleIds: Set<number> }>();
  for (const session of sessions) {
    if (!session.schedule_id || session.my_attendance?.is_recovery) continue;
    const key = groupKey(session.schedule_id, session.schedule_name, session.activity);
    // The earliest entry in the input stays as `first`, so the order of the sessions decides which
    // weekday, time and place are shown.
    const group = groups.get(key) ?? { first: session, scheduleIds: new Set<number>() };
    // A set, because a schedule returns on many dates and must count once.
    group.scheduleIds.add(session.schedule_id);
    groups.set(key, group);
  }
  return [...groups].map(([key, { first, scheduleIds }]) =>
    summaryRow(key, first, scheduleIds.size),
  );
}

export function activityCount(summary: readonly EnrollmentSummaryRow[]): number {
  // Counts by name, so activities with the same name count as one, as do all rows showing "—".
  return new Set(summary.map((row) => row.activityName)).size;
}
