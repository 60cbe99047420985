/*
 * Loads clubs, categories and seasons and turns them into select options. The three queries are
 * independent, so one list may be filled while another is still loading.
 */
import { useQuery } from '@tanstack/react-query';

import { lookupOptions } from '@/lib/options';
import { adminCategoriesQuery, adminSeasonsQuery } from '@/queries/adminReference';
import { adminClubsQuery } from '@/queries/leagueTeams';

export type TeamLookups = ReturnType<typeof useTeamLookups>;

/** The options for the three things that identify a team. */
export function useTeamLookups() {
  return {
    clubs: lookupOptions(useQuery(adminClubsQuery()).data),
    categories: lookupOptions(useQuery(adminCategoriesQuery()).data),
    seasons: lookupOptions(useQuery(adminSeasonsQuery()).data),
  };
}
