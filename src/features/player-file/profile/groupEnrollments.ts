/*
 * Turns a player's enrollments into rows of a title and a line of details. The label that
 * weekLabel finds in a group's name decides both how enrollments are gathered and which of the two
 * row builders is used.
 */
import { unwrapList, type PlayerEnrollment } from '@/api-client';
import { groupBy } from '@/lib/collections';
import { shortWeekdayName } from '@/lib/dates';
import { weekLabel } from '@/lib/isoWeek';
import { joinWithDots } from '@/lib/text';

type EnrollmentRow = { title: string; meta: string };

function hours({ start_time, end_time }: PlayerEnrollment): string {
  return `${start_time ?? ''}–${end_time ?? ''}`;
}

function groupRow(group: PlayerEnrollment): EnrollmentRow {
  // Day 0 is falsy, so it gives the dash just as null does.
  const day = (group.day_of_week && shortWeekdayName(group.day_of_week)) || '—';
  return {
    title: joinWithDots(group.activity_name, group.name),
    meta: `${group.location_name ?? ''} · ${day} ${hours(group)}`,
  };
}

/**
 * The first day speaks for the week: its hours and location are shown even if a later day has
 * others.
 */
function weekRow(firstDay: PlayerEnrollment, week: string, days: number): EnrollmentRow {
  return {
    title: joinWithDots(firstDay.activity_name, week),
    meta: `${days} dies · ${hours(firstDay)} · ${firstDay.location_name ?? ''}`,
  };
}

/** One row for each group, except that the days of a camp's week share one. */
export function groupEnrollments(enrollments: PlayerEnrollment[] | undefined): EnrollmentRow[] {
  // A camp's days meet under a text key such as "Campus·Setmana 1"; any other enrollment is its
  // own key, so two alike stay apart.
  const rows = groupBy(unwrapList(enrollments), (group) => {
    const week = weekLabel(group.name);
    return week === null ? group : `${group.activity_name}·${week}`;
  });
  return [...rows.values()].flatMap(([first, ...otherDays]) => {
    if (!first) return [];
    const week = weekLabel(first.name);
    return week === null ? groupRow(first) : weekRow(first, week, otherDays.length + 1);
  });
}
