/*
 * Builds the query options that the running of matches needs: lists, one match, its attendance,
 * bracket readiness, standings, awards and table officials. Where a competition is given, it goes
 * into both the key and the request, so changing category or season leads to another entry.
 */
import { queryOptions } from '@tanstack/react-query';

import {
  adminLeagueAwardsApi,
  adminLeagueMatchesApi,
  adminTableOfficialsApi,
  queryKeys,
  type Competition,
} from '@/api-client';

import { listQuery } from './listQuery';
import { recordOf, rowsAndMetaOf } from './payload';

export const adminMatchesQuery = (competition: Competition) =>
  listQuery(queryKeys.league.adminMatches(competition), () =>
    adminLeagueMatchesApi.list(competition),
  );

/**
 * `scope: 'taula'` stands in the key alone. The request is made with no arguments, so the separate
 * key keeps its answer out of the entries of `adminMatchesQuery`.
 */
export const tableOfficialMatchesQuery = () =>
  listQuery(queryKeys.league.adminMatches({ scope: 'taula' }), adminLeagueMatchesApi.list);

export const adminMatchQuery = (matchId: number) =>
  queryOptions({
    queryKey: queryKeys.league.adminMatch(matchId),
    queryFn: () => recordOf(adminLeagueMatchesApi.detail(matchId)),
  });

export const matchAttendanceQuery = (matchId: number) =>
  queryOptions({
    queryKey: queryKeys.league.adminMatchAttendance(matchId),
    queryFn: () => rowsAndMetaOf(adminLeagueMatchesApi.attendance(matchId)),
  });

export const bracketReadinessQuery = (competition: Competition) =>
  queryOptions({
    queryKey: queryKeys.league.brackets(competition),
    queryFn: () => recordOf(adminLeagueMatchesApi.bracketReadiness(competition)),
  });

export const adminStandingsQuery = (competition: Competition) =>
  listQuery(queryKeys.league.adminStandings(competition), () =>
    adminLeagueMatchesApi.standings(competition),
  );

/**
 * The season is text in the key but goes to the server unchanged: 12 becomes '12' in the key. Code
 * that reads or invalidates this entry must pass the text too, since the cache tells 12 from '12'.
 */
export const awardStatusQuery = ({ category_id, season_id }: Competition) =>
  queryOptions({
    queryKey: queryKeys.league.awardStatus(category_id, String(season_id)),
    queryFn: () => recordOf(adminLeagueAwardsApi.status(category_id, { season_id })),
  });

export const tableOfficialsQuery = () =>
  listQuery(queryKeys.league.tableOfficials(), adminTableOfficialsApi.list);
