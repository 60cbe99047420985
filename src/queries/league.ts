/*
 * Builds the query options for league teams, standings, matches, squads and player statistics. The
 * requests go through two clients, `leagueApi` and `publicLeagueApi`, with separate keys for each.
 * Filters go into both the key and the request, so two sets of filters do not overwrite each
 * other's answer. Lists pass through `listQuery` and are cached as bare rows, while
 * `rowsAndMetaOf` keeps the envelope's meta beside them.
 */
import { queryOptions } from '@tanstack/react-query';

import {
  errorStatus,
  leagueApi,
  publicLeagueApi,
  queryKeys,
  unwrapList,
  type CompetitionFilters,
} from '@/api-client';

import { listQuery } from './listQuery';
import { bodyOf, rowsAndMetaOf } from './payload';

export const myTeamsQuery = (filters?: { include_history: 1 }) =>
  listQuery(queryKeys.league.myTeams(filters), () => leagueApi.myTeams(filters));

/**
 * `proposalDestinationsQuery` calls the same endpoint for one category, but adds `per: 'proposta'`
 * to its key alone, so the two do not share an entry.
 */
export const leagueStandingsQuery = (filters: CompetitionFilters) =>
  listQuery(queryKeys.league.standings(filters), () => leagueApi.standings(filters));

/** The teams of a category, as the destinations that a proposal can name. */
export const proposalDestinationsQuery = (categoryId: number) =>
  listQuery(queryKeys.league.standings({ category_id: categoryId, per: 'proposta' }), () =>
    leagueApi.standings({ category_id: categoryId }),
  );

export const leagueMatchesQuery = (filters: CompetitionFilters) =>
  listQuery(queryKeys.league.matches(filters), () => leagueApi.matches(filters));

export const squadQuery = (teamId: number) =>
  listQuery(queryKeys.league.squad(teamId), () => leagueApi.squad(teamId));

export const leaguePlayerStatsQuery = (playerId: number) =>
  queryOptions({
    queryKey: queryKeys.league.playerStats(playerId),
    queryFn: () => bodyOf(leagueApi.playerStats(playerId)),
  });

export const publicLeagueClubsQuery = () =>
  queryOptions({
    queryKey: queryKeys.league.publicClubs(),
    // Cached as `{ data, meta }`, not as an array, and fresh for 300,000 ms, which is five
    // minutes.
    queryFn: () => rowsAndMetaOf(publicLeagueApi.clubs()),
    staleTime: 300_000,
  });

export const publicLeagueSeasonsQuery = () =>
  queryOptions({
    queryKey: queryKeys.league.publicSeasons(),
    queryFn: async () => {
      try {
        // The await must stay inside the try, or a rejected request would pass the catch by.
        return unwrapList(await bodyOf(publicLeagueApi.seasons()));
      } catch (error) {
        // The server says "no public seasons" with a 404.
        if (errorStatus(error) === 404) return [];
        // Other failures stay errors, so that an outage is not cached as an empty list.
        throw error;
      }
    },
  });

/**
 * Caches `{ data, meta }`, whereas `browseCategoriesQuery` caches bare rows from the same endpoint
 * and so uses another key.
 */
export const publicLeagueCategoriesQuery = (seasonId?: number) =>
  queryOptions({
    queryKey: queryKeys.league.publicCategories(seasonId),
    queryFn: () => rowsAndMetaOf(publicLeagueApi.categories({ season_id: seasonId })),
  });

/** The categories of the current competition, for a member who has no team to follow. */
export const browseCategoriesQuery = () =>
  listQuery(queryKeys.league.browseCategories(), () => publicLeagueApi.categories());

export const publicStandingsQuery = (filters: CompetitionFilters) =>
  listQuery(queryKeys.league.publicStandings(filters), () => publicLeagueApi.standings(filters));

export const publicMatchesQuery = (filters: CompetitionFilters) =>
  listQuery(queryKeys.league.publicMatches(filters), () => publicLeagueApi.matches(filters));
