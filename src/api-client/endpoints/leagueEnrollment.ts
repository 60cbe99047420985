/*
 * Covers league capacity, groups and requests to change mode, for players and for admins. The
 * reads on the player side name the player in the query, save for `family`, which takes no
 * arguments. A mode change runs across two groups: it is requested with
 * `leagueModeChangeApi.create` and then accepted or rejected by id through
 * `adminLeagueModeChangeApi`.
 */
import { apiClient } from '../core/client';
import type { DataBody } from '../core/envelopes';
import { path } from '../core/paths';
import type {
  AdminLeagueCapacity,
  CreateLeagueGroupBody,
  FamilyGroupRow,
  JoinLeagueGroupBody,
  LeagueCapacity,
  LeagueGroup,
  LeagueGroupsOverview,
  ModeChangeBody,
  ModeChangeRequest,
  PlayerModeChanges,
} from '../records/leagueEnrollment';

export const leagueCapacityApi = {
  // The switch becomes 1 or undefined, not true or false: mine(7) asks with `player_id` 7 alone,
  // and mine(7, true) adds `with_mixed_group` 1.
  mine: (playerId: number, withMixedGroup = false) =>
    apiClient.get<DataBody<LeagueCapacity>>('/league/capacity', {
      params: { player_id: playerId, with_mixed_group: withMixedGroup ? 1 : undefined },
    }),
};

/**
 * `create`, `join` and `leave` have no typed reply, so a caller that wants the new state has to
 * read `mine` again.
 */
export const leagueGroupsApi = {
  mine: (playerId: number) =>
    apiClient.get<LeagueGroup>('/league/groups/mine', { params: { player_id: playerId } }),
  family: () => apiClient.get<DataBody<FamilyGroupRow[]>>('/league/groups/family'),
  create: (body: CreateLeagueGroupBody) => apiClient.post('/league/groups', body),
  join: (body: JoinLeagueGroupBody) => apiClient.post('/league/groups/join', body),
  leave: (body: { player_id: number }) => apiClient.post('/league/groups/leave', body),
};

export const leagueModeChangeApi = {
  mine: (playerId: number) =>
    apiClient.get<DataBody<PlayerModeChanges>>('/league/mode-change', {
      params: { player_id: playerId },
    }),
  create: (body: ModeChangeBody) => apiClient.post('/league/mode-change', body),
};

export const adminLeagueCapacityApi = {
  list: () => apiClient.get<DataBody<AdminLeagueCapacity[]>>('/admin/league/capacity'),
};

export const adminLeagueGroupsApi = {
  list: () => apiClient.get<LeagueGroupsOverview>('/admin/league/groups'),
};

export const adminLeagueModeChangeApi = {
  // False turns into undefined rather than 0, so the default call sets no filter.
  list: (pendingOnly = false) =>
    apiClient.get<DataBody<ModeChangeRequest[]>>('/admin/league/mode-change', {
      params: { pending_only: pendingOnly ? 1 : undefined },
    }),
  accept: (requestId: number, note?: string) =>
    apiClient.post(path`/admin/league/mode-change/${requestId}/accept`, { note }),
  // A note must be passed here, while `accept` lets it be left out.
  reject: (requestId: number, note: string) =>
    apiClient.post(path`/admin/league/mode-change/${requestId}/reject`, { note }),
};
