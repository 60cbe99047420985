import type { CreateClubActivityBody, ScheduleCalendarBody, Season } from '@/api-client';
import {
  deriveSpecificDatesRange,
  NO_DATES,
  RECURRENCE_TYPE_ID,
  type DateList,
} from '@/features/activities-admin';
import { readPlainNumber, valueOrNull } from '@/lib/numbers';

import { pricesOf, type PriceForm } from '../prices/priceRules';

/** It keeps the values of both kinds, so that switching back and forth loses nothing. */
export type ClubActivityForm = PriceForm &
  DateList & {
    name: string;
    typeId: number | null;
    description: string;
    kind: keyof typeof RECURRENCE_TYPE_ID;
    seasonId: number | null;
    locationId: number | null;
    dayOfWeek: number | null;
    startDate: string;
    endDate: string;
    startTime: string;
    endTime: string;
    capacity: string;
    isPublic: boolean;
  };

export const BLANK_ACTIVITY: ClubActivityForm = {
  ...NO_DATES,
  name: '',
  typeId: null,
  description: '',
  kind: 'weekly',
  seasonId: null,
  locationId: null,
  dayOfWeek: null,
  startDate: '',
  endDate: '',
  startTime: '18:00',
  endTime: '19:00',
  capacity: '',
  memberViaSub: false,
  memberPrice: '0',
  membersOnly: false,
  nonMemberPrice: '',
  isPublic: true,
};

/** Fills from the season whatever the administrator has not chosen. */
export function withSeason(form: ClubActivityForm, season: Season | undefined): ClubActivityForm {
  if (!season) return form;
  return {
    ...form,
    seasonId: form.seasonId ?? season.id,
    startDate: form.startDate || (season.start_date ?? ''),
    endDate: form.endDate || (season.end_date ?? ''),
  };
}

/** A typing slip, such as "12,5", must hold the form back: it would travel as "no limit". */
export function isCapacityText(text: string): boolean {
  return readPlainNumber(text).kind !== 'unreadable';
}

function calendarOf(form: ClubActivityForm): ScheduleCalendarBody | null {
  if (form.kind === 'weekly') {
    const { dayOfWeek: day_of_week, startDate: start_date, endDate: end_date } = form;
    return day_of_week && start_date && end_date ? { day_of_week, start_date, end_date } : null;
  }
  const range = deriveSpecificDatesRange(form.dates);
  return (
    range && { ...range, day_of_week: null, recurrence_type_id: RECURRENCE_TYPE_ID[form.kind] }
  );
}

/** Null while the form cannot be sent. The times and the order of the dates are the server's to judge. */
export function creationBodyOf(form: ClubActivityForm): CreateClubActivityBody | null {
  const { name, typeId, seasonId, locationId, capacity } = form;
  const calendar = calendarOf(form);
  const prices = pricesOf(form);
  if (!name || typeId === null || seasonId === null || locationId === null) return null;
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
