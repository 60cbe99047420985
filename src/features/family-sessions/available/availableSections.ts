/*
 * Turns the groups a child may join, and the plans on sale, into the ordered sections of the
 * available list. buildAvailableSections splits the groups by whether they have a day_of_week:
 * weekly ones are sorted by weekday and time, while dated ones are cut to the time window and then
 * folded into week rows. A folded row carries the ids of its days in __scheduleIds, so code that
 * acts on a row has to ask scheduleIdsOf instead of reading id.
 */
import type { EligibleSchedule, Plan } from '@/api-client';
import { sellablePrices } from '@/features/enrolment';
import { t } from '@/i18n';
import { compareText, groupBy } from '@/lib/collections';
import { addDaysISO, isoDay } from '@/lib/dates';
import { compareNames } from '@/lib/intl';
import { weekLabel } from '@/lib/isoWeek';

import { groupKey } from '../activity/groupKey';

export type WindowFilter = 'all' | 'week' | 'month';

const WINDOW_DAYS = { week: 7, month: 30 };

/** One group, or a week of one-day groups under the details of its first day. */
export type AvailableGroup = EligibleSchedule & { __days?: number; __scheduleIds?: number[] };

export type AvailableSection = {
  key: string;
  label: string;
  groups: AvailableGroup[];
  services: Plan[];
};

/** The groups that an action on the row applies to, in date order. */
export function scheduleIdsOf(group: AvailableGroup): number[] {
  // A row that was not folded has no __scheduleIds and stands for its own id alone.
  return group.__scheduleIds ?? [group.id];
}

export function spansSeveralDays(group: AvailableGroup): boolean {
  return (group.__days ?? 1) > 1;
}

function byActivityName(groups: readonly EligibleSchedule[]) {
  // Groups without an activity name share one section under the dash, and activities with the same
  // name land in the same section.
  return [...groupBy(groups, (group) => group.activity?.name ?? '—')];
}

function byWeekdayAndTime(a: EligibleSchedule, b: EligibleSchedule): number {
  const days = (a.day_of_week ?? 0) - (b.day_of_week ?? 0);
  return days || compareText(a.start_time ?? '', b.start_time ?? '');
}

function byStartDate(a: EligibleSchedule | undefined, b: EligibleSchedule | undefined): number {
  return compareText(a?.start_date ?? '', b?.start_date ?? '');
}

/**
 * Expects the groups in date order, since the first day of a week lends the row its id and start
 * date. Days 11, 12 and 13 of one week become a single row with id 11, __days 3 and __scheduleIds
 * [11, 12, 13]. One full or already enrolled day marks the whole row.
 */
function collapseWeeks(groups: readonly EligibleSchedule[]): AvailableGroup[] {
  const rows = groupBy(groups, ({ id, name, activity }) => groupKey(id, name, activity));
  return [...rows.values()].flatMap<AvailableGroup>((days) => {
    const [first] = days;
    const week = weekLabel(first?.name);
    // Without a week in the name the groups stay separate rows, even when they share a key.
    if (!first || !week) return days;
    return {
      ...first,
      name: week,
      __days: days.length,
      __scheduleIds: days.map((day) => day.id),
      is_full: days.some((day) => day.is_full),
      already_enrolled: days.some((day) => day.already_enrolled),
    };
  });
}

function startingWithin(groups: EligibleSchedule[], filter: WindowFilter, today: string) {
  if (filter === 'all') return groups;
  const lastDay = addDaysISO(today, WINDOW_DAYS[filter]);
  // The last day counts: with 'week', a group starting exactly 7 days after today is kept. A group
  // without a start date shows only under 'all'.
  return groups.filter(({ start_date }) => start_date && isoDay(start_date) <= lastDay);
}

function weeklySections(groups: EligibleSchedule[]): AvailableSection[] {
  return byActivityName(groups)
    .sort(([a], [b]) => compareNames(a, b))
    .map(([label, own]) => ({
      key: `h-act-${label}`,
      label,
      groups: own.sort(byWeekdayAndTime),
      services: [],
    }));
}

function datedSections(groups: EligibleSchedule[]): AvailableSection[] {
  return byActivityName(groups)
    .sort(([, a], [, b]) => byStartDate(a[0], b[0]))
    .map(([label, own]) => ({
      key: `h-dat-${label}`,
      label,
      groups: collapseWeeks(own.sort(byStartDate)),
      services: [],
    }));
}

function isOnlineService(plan: Plan): boolean {
  // has_schedules must be exactly false, so a plan that leaves it undefined is not listed as a
  // service.
  return (
    plan.activity_id != null && plan.has_schedules === false && sellablePrices(plan).length > 0
  );
}

function serviceSections(plans: readonly Plan[]): AvailableSection[] {
  const services = plans.filter(isOnlineService).sort((a, b) => compareNames(a.name, b.name));
  // No services means no section, which avoids a heading with nothing under it.
  if (services.length === 0) return [];
  return [{ key: 'h-serveis', label: t('playerSessions.onlineServices'), groups: [], services }];
}

type Offer = {
  groups: readonly EligibleSchedule[];
  plans: readonly Plan[];
  filter: WindowFilter;
  today: string;
  featuredActivityId: number | null;
};

/** Weekly groups, then dated ones, then online services. The featured activity goes before all. */
export function buildAvailableSections(offer: Offer): AvailableSection[] {
  const { groups, plans, filter, today, featuredActivityId } = offer;
  // The loose null check keeps a day_of_week of 0 among the weekly groups and sends undefined to
  // the dated ones.
  const weekly = groups.filter((group) => group.day_of_week != null);
  const dated = groups.filter((group) => group.day_of_week == null);
  const sections = [
    ...weeklySections(weekly),
    ...datedSections(startingWithin(dated, filter, today)),
    ...serviceSections(plans),
  ];
  if (featuredActivityId === null) return sections;

  const isFeatured = (section: AvailableSection) =>
    section.groups.some((group) => group.activity?.id === featuredActivityId) ||
    section.services.some((plan) => plan.activity_id === featuredActivityId);
  // Two complementary filters keep the order within each half and place each section exactly once.
  return [...sections.filter(isFeatured), ...sections.filter((section) => !isFeatured(section))];
}
