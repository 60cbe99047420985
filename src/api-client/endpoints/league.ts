/*
 * Reads league data for signed-in members and for the public pages; there are no writes. Both
 * groups offer standings and matches, filtered by the same `CompetitionFilters` but on separate
 * routes. Members can also look up their teams, a squad and a player's figures, whereas the public
 * side adds clubs, seasons and categories.
 */
import { apiClient } from '../core/client';
import type { DataBody, MetaBody } from '../core/envelopes';
import { path } from '../core/paths';
import type {
  LeagueDraftMeta,
  LeaguePlayerStats,
  MemberLeagueTeam,
  PublicLeagueCategory,
  PublicLeagueClub,
  PublicLeagueSeason,
  SquadPlayer,
} from '../records/league';
import type {
  CompetitionFilters,
  LeagueMatch,
  MemberStandingsRow,
  StandingsRow,
} from '../records/leagueMatches';

export const leagueApi = {
  // `include_history` is 1 or absent; there is no 0 to send for switching it off.
  myTeams: (params?: { include_history?: 1 }) =>
    apiClient.get<DataBody<MemberLeagueTeam[]>>('/league/my-teams', { params }),
  // The rows are `MemberStandingsRow`, while the public table uses `StandingsRow`.
  standings: (params: CompetitionFilters) =>
    apiClient.get<DataBody<MemberStandingsRow[]>>('/league/standings', { params }),
  matches: (params: CompetitionFilters) =>
    apiClient.get<DataBody<LeagueMatch[]>>('/league/matches', { params }),
  // The reply is typed as the stats themselves, not inside a `DataBody` like the squad. Without a
  // season, `season_id` is undefined and the request names none.
  playerStats: (playerId: number, seasonId?: number) =>
    apiClient.get<LeaguePlayerStats>(path`/league/players/${playerId}/stats`, {
      params: { season_id: seasonId },
    }),
  squad: (teamId: number) =>
    apiClient.get<DataBody<SquadPlayer[]>>(path`/league/teams/${teamId}/squad`),
};

export const publicLeagueApi = {
  clubs: (params?: { season_id?: number }) =>
    apiClient.get<MetaBody<PublicLeagueClub[], LeagueDraftMeta>>('/public/league/clubs', {
      params,
    }),
  seasons: () => apiClient.get<DataBody<PublicLeagueSeason[]>>('/public/league/seasons'),
  // The season's name comes beside the categories and may be missing or null, so a heading built
  // from it needs a fallback.
  categories: (params?: { season_id?: number }) =>
    apiClient.get<MetaBody<PublicLeagueCategory[], { season_name?: string | null }>>(
      '/public/league/categories',
      { params },
    ),
  standings: (params: CompetitionFilters) =>
    apiClient.get<DataBody<StandingsRow[]>>('/public/league/standings', { params }),
  matches: (params: CompetitionFilters) =>
    apiClient.get<DataBody<LeagueMatch[]>>('/public/league/matches', { params }),
};
