/*
 * Defines the new activity form, its blank state and its conversion into the request body. The
 * conversion doubles as validation: a null result means the form is not ready. Calendar, prices
 * and capacity are each judged by their own rule and merged into the schedule at the end.
 */
import type { CreateClubActivityBody, ScheduleCalendarBody } from '@/api-client';
import { type Scheduling, specificDatesCalendar, UNSCHEDULED } from '@/features/activities-admin';
import { readPlainNumber, valueOrNull } from '@/lib/numbers';

import { pricesOf, type PriceForm } from '../prices/priceRules';

/**
 * Capacity and prices are kept as typed text, so half-written input survives until the body is
 * built.
 */
export type ClubActivityForm = PriceForm &
  Scheduling & {
    name: string;
    typeId: number | null;
    description: string;
    kind: 'weekly' | 'specific_dates';
    capacity: string;
    isPublic: boolean;
  };

export const BLANK_ACTIVITY: ClubActivityForm = {
  ...UNSCHEDULED,
  name: '',
  typeId: null,
  description: '',
  kind: 'weekly',
  startTime: '18:00',
  endTime: '19:00',
  capacity: '',
  memberViaSub: false,
  memberPrice: '0',
  membersOnly: false,
  nonMemberPrice: '',
  isPublic: true,
};

/** A typing slip, such as "12,5", must hold the form back: it would travel as "no limit". */
export function isCapacityText(text: string): boolean {
  return readPlainNumber(text).kind !== 'unreadable';
}

/**
 * Builds the calendar from the chosen kind alone. A weekly one needs its day, start and end, so a
 * missing end date gives null.
 */
function calendarOf(form: ClubActivityForm): ScheduleCalendarBody | null {
  if (form.kind === 'specific_dates') return specificDatesCalendar(form.dates);
  const { dayOfWeek: day_of_week, startDate: start_date, endDate: end_date } = form;
  return day_of_week && start_date && end_date ? { day_of_week, start_date, end_date } : null;
}

/** Null while the form cannot be sent. The times and the order of the dates are the server's to judge. */
export function creationBodyOf(form: ClubActivityForm): CreateClubActivityBody | null {
  const { name, typeId, seasonId, locationId, capacity } = form;
  const calendar = calendarOf(form);
  const prices = pricesOf(form);
  // The ids are compared with null, whereas the name must not be an empty string.
  if (!name || typeId === null || seasonId === null || locationId === null) return null;
  // Capacity "12,5" is unreadable, so it stops here and never reaches the conversion to a number
  // or null below.
  if (!calendar || !prices || !isCapacityText(capacity)) return null;

  return {
    name,
    activity_type_id: typeId,
    description: form.description || null,
    is_public: form.isPublic,
    schedule: {
      season_id: seasonId,
      location_id: locationId,
      start_time: form.startTime,
      end_time: form.endTime,
      max_players: valueOrNull(readPlainNumber(capacity)),
      ...prices,
      ...calendar,
    },
  };
}
