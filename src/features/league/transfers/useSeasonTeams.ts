/*
 * Loads the teams of one season and gives them as options to pick from and as a name lookup. Until
 * the query has data, both are built from an empty list.
 */
import { useQuery } from '@tanstack/react-query';

import { idOptions } from '@/lib/options';
import { leagueTeamsQuery } from '@/queries/leagueTeams';

import { teamLabel, teamNameLookup } from './transferTexts';

export type SeasonTeams = ReturnType<typeof useSeasonTeams>;

/** The teams that a window's moves can name. */
export function useSeasonTeams(seasonId: number) {
  const { data: teams = [] } = useQuery(leagueTeamsQuery({ season_id: seasonId }));
  return { options: idOptions(teams, teamLabel), nameOf: teamNameLookup(teams) };
}
