/*
 * Builds the query options for league capacity, league groups and mode changes, for one player or
 * family and for the administration. The payload helper decides the cached shape: a record or
 * null, the whole body, or an array of rows.
 */
import { queryOptions } from '@tanstack/react-query';

import {
  adminLeagueCapacityApi,
  adminLeagueGroupsApi,
  adminLeagueModeChangeApi,
  leagueCapacityApi,
  leagueGroupsApi,
  leagueModeChangeApi,
  queryKeys,
} from '@/api-client';

import { listQuery } from './listQuery';
import { bodyOf, recordOf } from './payload';

/**
 * The flag is part of the key because it changes the request. Leaving it out equals passing false,
 * so `(7)` and `(7, false)` share an entry.
 */
export const leagueCapacityQuery = (playerId: number, withMixedGroup = false) =>
  queryOptions({
    queryKey: queryKeys.league.capacity(playerId, withMixedGroup),
    queryFn: () => recordOf(leagueCapacityApi.mine(playerId, withMixedGroup)),
  });

export const leagueGroupQuery = (playerId: number) =>
  queryOptions({
    queryKey: queryKeys.league.group(playerId),
    queryFn: () => bodyOf(leagueGroupsApi.mine(playerId)),
  });

/**
 * `listQuery` calls the function it is given with no arguments, so the API method can be passed as
 * it is.
 */
export const familyLeagueGroupsQuery = () =>
  listQuery(queryKeys.league.familyGroups(), leagueGroupsApi.family);

export const modeChangesQuery = (playerId: number) =>
  queryOptions({
    queryKey: queryKeys.league.modeChange(playerId),
    queryFn: () => recordOf(leagueModeChangeApi.mine(playerId)),
  });

export const adminLeagueCapacityQuery = () =>
  listQuery(queryKeys.league.adminCapacity(), adminLeagueCapacityApi.list);

export const adminLeagueGroupsQuery = () =>
  queryOptions({
    queryKey: queryKeys.league.adminGroups(),
    queryFn: () => bodyOf(adminLeagueGroupsApi.list()),
  });

export const adminModeChangesQuery = () =>
  listQuery(queryKeys.league.adminModeChange(), adminLeagueModeChangeApi.list);
