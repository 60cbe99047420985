import { compareText, groupBy } from './collections';
import { isoDay } from './dates';
import { twoDigits } from './numbers';

/** A one-day group of an activity that is sold by the week. */
type DatedSchedule = {
  id: number;
  start_date?: string | null;
  start_time?: string | null;
  end_time?: string | null;
  is_full?: boolean | null;
  already_enrolled?: boolean | null;
  nivell_match?: boolean | null;
};

type Obstacles = { isFull: boolean; alreadyEnrolled: boolean; nivellNoEncaixa: boolean };
type ScheduleDay = Obstacles & { id: number; date: string; startTime: string; endTime: string };

/** A week is bought whole, so an obstacle on any of its days is the week's. */
export type ScheduleWeek = Obstacles & {
  key: string;
  /** From 1. */
  index: number;
  firstDate: string;
  lastDate: string;
  scheduleIds: number[];
  days: ScheduleDay[];
};

const DAY_MS = 86_400_000;

/** "2025-W01". A week belongs to the year of its Thursday. */
export function isoWeekKey(text: string): string {
  const thursday = new Date(`${isoDay(text)}T00:00:00Z`);
  if (Number.isNaN(thursday.getTime())) return 'invalid';
  thursday.setUTCDate(thursday.getUTCDate() + 4 - (thursday.getUTCDay() || 7));
  const year = thursday.getUTCFullYear();
  const week = Math.ceil(((thursday.getTime() - Date.UTC(year, 0, 1)) / DAY_MS + 1) / 7);
  return `${year}-W${twoDigits(week)}`;
}

function toDay(schedule: DatedSchedule): ScheduleDay {
  return {
    id: schedule.id,
    date: isoDay(schedule.start_date),
    startTime: schedule.start_time ?? '',
    endTime: schedule.end_time ?? '',
    isFull: schedule.is_full === true,
    alreadyEnrolled: schedule.already_enrolled === true,
    nivellNoEncaixa: schedule.nivell_match === false,
  };
}

export function groupSchedulesByWeek(schedules: readonly DatedSchedule[]): ScheduleWeek[] {
  const datedDays = schedules
    .map(toDay)
    .filter((day) => day.date)
    .sort((a, b) => compareText(a.date, b.date));

  return [...groupBy(datedDays, (day) => isoWeekKey(day.date))].map(([key, days], position) => ({
    key,
    index: position + 1,
    firstDate: days[0]?.date ?? '',
    lastDate: days.at(-1)?.date ?? '',
    scheduleIds: days.map((day) => day.id),
    days,
    isFull: days.some((day) => day.isFull),
    alreadyEnrolled: days.some((day) => day.alreadyEnrolled),
    nivellNoEncaixa: days.some((day) => day.nivellNoEncaixa),
  }));
}

/** How many weeks have all their days selected. */
export function selectedWeekCount(
  weeks: readonly ScheduleWeek[],
  selectedIds: Iterable<number>,
): number {
  const selected = new Set(selectedIds);
  return weeks.filter((week) => week.scheduleIds.every((id) => selected.has(id))).length;
}

/** "Setmana 3" for a group named "Setmana 3 — Dilluns". */
export function weekLabel(name: string | null | undefined): string | null {
  return name?.match(/^(Setmana\s+\d+)\s+—/)?.[1] ?? null;
}

/** The days of one week become one line: "Setmana 3 (5 dies)". */
export function collapseScheduleNames(names: readonly string[]): string[] {
  return [...groupBy(names, (name) => weekLabel(name) ?? name)].map(([label, { length }]) =>
    length > 1 ? `${label} (${length} dies)` : label,
  );
}
