/*
 * Gives administrators typed calls for clubs, league teams, team staff and player assignments.
 * Each method builds one request, hands it to the shared client and returns that promise as it is.
 * Paths that carry an id go through the `path` tag, and the badge upload goes through
 * `postMultipart` instead of `apiClient`. Clubs are read as a bare array, while the team reads are
 * typed with a `DataBody` envelope, so callers unwrap the two differently.
 */
import { apiClient } from '../core/client';
import type { DataBody } from '../core/envelopes';
import { postMultipart } from '../core/multipart';
import { path } from '../core/paths';
import type {
  LeagueClub,
  LeagueClubBody,
  LeagueTeam,
  LeagueTeamBody,
  LeagueTeamFilters,
  LeagueTeamStaff,
  TeamAssignment,
  TeamStaffBody,
} from '../records/league';

/** Clubs cannot be deleted. */
export const adminClubsApi = {
  list: () => apiClient.get<LeagueClub[]>('/admin/clubs'),
  create: (body: LeagueClubBody) => apiClient.post('/admin/clubs', body),
  update: (clubId: number, body: LeagueClubBody) =>
    apiClient.patch(path`/admin/clubs/${clubId}`, body),
  /** The form holds "badge". */
  uploadBadge: (clubId: number, form: FormData) =>
    postMultipart<Pick<LeagueClub, 'badgePath'>>(path`/admin/clubs/${clubId}/badge`, form),
  deleteBadge: (clubId: number) => apiClient.delete(path`/admin/clubs/${clubId}/badge`),
};

export const adminLeagueApi = {
  teams: (params?: LeagueTeamFilters) =>
    apiClient.get<DataBody<LeagueTeam[]>>('/admin/teams', { params }),
  team: (teamId: number) => apiClient.get<DataBody<LeagueTeam>>(path`/admin/teams/${teamId}`),
  createTeam: (body: LeagueTeamBody) => apiClient.post('/admin/teams', body),
  updateTeam: (teamId: number, body: LeagueTeamBody) =>
    apiClient.patch(path`/admin/teams/${teamId}`, body),
  // Takes the team's id alone, whereas the staff and assignment calls below name the team and then
  // the row under it.
  deleteTeam: (teamId: number) => apiClient.delete(path`/admin/teams/${teamId}`),

  /** `all` includes former staff. */
  staff: (teamId: number, params?: { all?: 1 }) =>
    apiClient.get<DataBody<LeagueTeamStaff[]>>(path`/admin/teams/${teamId}/staff`, { params }),
  addStaff: (teamId: number, body: TeamStaffBody) =>
    apiClient.post(path`/admin/teams/${teamId}/staff`, body),
  removeStaff: (teamId: number, staffId: number) =>
    apiClient.delete(path`/admin/teams/${teamId}/staff/${staffId}`),

  assignments: (teamId: number, params?: { include_released?: 1 }) =>
    apiClient.get<DataBody<TeamAssignment[]>>(path`/admin/teams/${teamId}/assignments`, { params }),
  assign: (teamId: number, body: { player_id: number }) =>
    apiClient.post(path`/admin/teams/${teamId}/assignments`, body),
  // Wants the id of the assignment, as found through `assignments`, not the id of the team or the
  // player. It posts an empty object because the path already says everything.
  release: (assignmentId: number) =>
    apiClient.post(path`/admin/team-assignments/${assignmentId}/release`, {}),
};
