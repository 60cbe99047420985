import { nowMs } from '@/api-client';

import { compareText, groupBy } from './collections';
import { twoDigits } from './numbers';
import { joinFilled, stripAccents } from './text';

type DateText = string | null | undefined;

export const MONTHS_CA = [
  'Gener',
  'Febrer',
  'Març',
  'Abril',
  'Maig',
  'Juny',
  'Juliol',
  'Agost',
  'Setembre',
  'Octubre',
  'Novembre',
  'Desembre',
] as const;

// Sunday first, as `Date.getDay` counts.
const DAYS_CA = [
  'Diumenge',
  'Dilluns',
  'Dimarts',
  'Dimecres',
  'Dijous',
  'Divendres',
  'Dissabte',
] as const;
const DAYS_CA_SHORT = ['Dg', 'Dl', 'Dm', 'Dc', 'Dj', 'Dv', 'Ds'] as const;

/** The server's weekday numbers, Monday first. */
export const WEEKDAYS = [1, 2, 3, 4, 5, 6, 7] as const;

const ISO_START = /^\d{4}-\d{2}-\d{2}/;

function parseTimestamp(text: DateText): Date | null {
  // Engines differ in what else they accept ("Grup 3" is a date to some), and in a space for the "T".
  if (!text || !ISO_START.test(text)) return null;
  const date = new Date(text.replace(' ', 'T'));
  return Number.isNaN(date.getTime()) ? null : date;
}

/** A bare date is local midnight (`new Date` would make it UTC); anything longer is a timestamp. */
export function parseDate(text: DateText): Date | null {
  if (text?.length !== 10) return parseTimestamp(text);
  const date = parseTimestamp(`${text}T00:00:00`);
  return date && toLocalISO(date) === text ? date : null;
}

/** The local calendar date, as YYYY-MM-DD. */
export function toLocalISO(date: Date): string {
  return `${String(date.getFullYear()).padStart(4, '0')}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

/** Calendar days, which are not all 24 hours long. */
export function addDays(date: Date, days: number): Date {
  const moved = new Date(date);
  moved.setDate(moved.getDate() + days);
  return moved;
}

/** `addDays` for YYYY-MM-DD; an unreadable date comes back unchanged. */
export function addDaysISO(text: string, days: number): string {
  const date = parseDate(text);
  return date ? toLocalISO(addDays(date, days)) : text;
}

/** 1 for Monday to 7 for Sunday. */
export function weekdayOf(date: Date): number {
  return date.getDay() || 7;
}

export function nowLocal(): Date {
  return new Date(nowMs());
}

export function todayLocalISO(offsetDays = 0): string {
  return toLocalISO(addDays(nowLocal(), offsetDays));
}

function nameOfWeekday(names: readonly string[], weekday: number | null | undefined): string {
  return weekday == null ? '' : (names[weekday === 7 ? 0 : weekday] ?? '');
}

/** "Dilluns" for 1. Sunday is 7 or 0; any other number has no name. */
export function weekdayName(weekday: number | null | undefined): string {
  return nameOfWeekday(DAYS_CA, weekday);
}

/** "Dl" for 1. */
export function shortWeekdayName(weekday: number | null | undefined): string {
  return nameOfWeekday(DAYS_CA_SHORT, weekday);
}

const WEEKDAY_ABBREVIATIONS = ['Dl', 'Dt', 'Dc', 'Dj', 'Dv', 'Ds', 'Dg'];

/** As `shortWeekdayName`, but Tuesday is "Dt" and 0 is no day. */
export function weekdayAbbreviation(weekday: number | null | undefined): string {
  return WEEKDAY_ABBREVIATIONS[(weekday ?? 0) - 1] ?? '';
}

/** A formatter that shows nothing for an empty text, and an unreadable one as it came. */
function formatter(write: (date: Date) => string, read = parseDate) {
  return (text: DateText): string => {
    const date = read(text);
    return date ? write(date) : (text ?? '');
  };
}

const dayMonth = (date: Date) => `${twoDigits(date.getDate())}/${twoDigits(date.getMonth() + 1)}`;
const dayMonthYear = (date: Date) => `${dayMonth(date)}/${date.getFullYear()}`;
const hourMinute = (date: Date) => `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;

/** "04/03/2025" */
export const formatDate = formatter(dayMonthYear);
/** "Dimarts 04/03/2025" */
export const formatDayDate = formatter(
  (date) => `${weekdayName(date.getDay())} ${dayMonthYear(date)}`,
);
/** "Dm 04/03" */
export const formatDayDateShort = formatter(
  (date) => `${shortWeekdayName(date.getDay())} ${dayMonth(date)}`,
);
/** "Març 2025" */
export const formatMonthYear = formatter(
  (date) => `${MONTHS_CA[date.getMonth()]} ${date.getFullYear()}`,
);
/** "2025-03" */
export const monthKey = formatter((date) => toLocalISO(date).slice(0, 7));
/** "04/03/2025 08:05:09" */
export const formatDateTime = formatter(
  (date) => `${dayMonthYear(date)} ${hourMinute(date)}:${twoDigits(date.getSeconds())}`,
  parseTimestamp,
);
/** The local "08:05" of a timestamp. For a time of day, see `shortTime`. */
export const formatTime = formatter(hourMinute, parseTimestamp);

/** Rearranges YYYY-MM-DD as DD/MM/YYYY, whether or not that day exists. */
export function formatDateDisplay(text: DateText): string {
  if (!text) return '-';
  const [year, month, day] = text.split('-');
  return year && month && day ? `${day}/${month}/${year}` : text;
}

/** The day as the server wrote it: converting a timestamp to local time could shift it. */
export function isoDay(text: DateText): string {
  return text?.slice(0, 10) ?? '';
}

/** "17:30" for "17:30:00". */
export function shortTime(time: DateText): string {
  return time?.slice(0, 5) ?? '';
}

/** "17:30–18:45", or the one end that is known. */
export function timeRange(start: DateText, end: DateText, separator = '–'): string {
  return joinFilled(separator, [shortTime(start), shortTime(end)]);
}

/** "de gener", but "d'abril". */
export function deMonth(month: string): string {
  const name = month.trim();
  if (!name) return '';
  return /^[aeiouh]/i.test(stripAccents(name)) ? `d'${name}` : `de ${name}`;
}

/** The first day from `date` on that falls on a weekday. Input that makes no sense gives `date` back. */
export function firstOccurrenceOnOrAfter(date: string, weekday: number): string {
  const [year, month, day] = date.split('-').map(Number);
  if (!year || !month || !day || !weekdayName(weekday)) return date;
  const noon = new Date(year, month - 1, day, 12);
  return toLocalISO(addDays(noon, (weekday - weekdayOf(noon) + 7) % 7));
}

/** The items of each local calendar day, earliest day first; within a day they keep their order. */
export function groupByDay<Item>(
  items: readonly Item[],
  dateOf: (item: Item) => DateText,
): { date: string; items: Item[] }[] {
  const dayOf = formatter(toLocalISO);
  return [...groupBy(items, (item) => dayOf(dateOf(item)))]
    .map(([date, ofDay]) => ({ date, items: ofDay }))
    .sort((a, b) => compareText(a.date, b.date));
}
