/*
 * Builds the query options for the administration of clubs and teams, with each team's staff and
 * assignments. Optional flags change both key and request, so the short and the full list of one
 * team are cached apart.
 */
import { queryOptions } from '@tanstack/react-query';

import { adminClubsApi, adminLeagueApi, queryKeys, type LeagueTeamFilters } from '@/api-client';

import { listQuery } from './listQuery';
import { recordOf } from './payload';

export const adminClubsQuery = () => listQuery(queryKeys.admin.clubs(), adminClubsApi.list);

export const leagueTeamsQuery = (filters: LeagueTeamFilters = {}) =>
  listQuery(queryKeys.league.teams(filters), () => adminLeagueApi.teams(filters));

export const leagueTeamQuery = (teamId: number) =>
  queryOptions({
    queryKey: queryKeys.league.team(teamId),
    queryFn: () => recordOf(adminLeagueApi.team(teamId)),
  });

/**
 * By default the key says 'active' and no parameter is sent. With `includeFormer` the key gets
 * undefined and the request `{ all: 1 }`.
 */
export const teamStaffQuery = (teamId: number, includeFormer = false) =>
  listQuery(queryKeys.league.staff(teamId, includeFormer ? undefined : 'active'), () =>
    adminLeagueApi.staff(teamId, includeFormer ? { all: 1 } : undefined),
  );

/**
 * The flag enters the key as a boolean, but the request carries `include_released` only when it is
 * true.
 */
export const teamAssignmentsQuery = (teamId: number, includeReleased = false) =>
  listQuery(queryKeys.league.assignments(teamId, includeReleased), () =>
    adminLeagueApi.assignments(teamId, includeReleased ? { include_released: 1 } : undefined),
  );
