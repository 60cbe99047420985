/*
 * Works out the texts of a group's card from the group and the activity it belongs to. It also
 * holds the test for a league, which the detail screen shares, so that places are counted either
 * by category or by group.
 */
import type { PublicActivityDetail, PublicActivitySchedule } from '@/api-client';
import { etiquetaEdats } from '@/lib/ages';
import { timeRange, weekdayName } from '@/lib/dates';
import { textDePlaces } from '@/lib/places';
import { joinWithDots } from '@/lib/text';

import { franjaHoraria, tramDeDates } from '../catalog/datePhrases';

export function isLeague(activity: PublicActivityDetail): boolean {
  return activity.activity_type?.name === 'league';
}

export function groupTexts(group: PublicActivitySchedule, activity: PublicActivityDetail) {
  // The weekday's name is tested, not its number, because 0 is a valid day: Sunday. Without a
  // weekday the dates are used, as in 'Del 23 al 27 de desembre', and without those the generic
  // word.
  const day =
    weekdayName(group.day_of_week) ||
    tramDeDates(group.start_date, group.end_date) ||
    'Esdeveniment';

  return {
    title: group.name || day,
    when: joinWithDots(day, franjaHoraria(timeRange(group.start_time, group.end_time))),
    // The league counts its places by category, not by group.
    places: isLeague(activity) ? null : textDePlaces(group.enrolled_count, group.max_players),
    ages: etiquetaEdats(group.birth_year_from, group.birth_year_to, {
      schoolOnly: activity.summary?.school_only,
      activityTypeName: activity.activity_type?.name,
    }),
  };
}
