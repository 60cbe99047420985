/*
 * Lets admins run league matches from planning to awards: create or generate them, mark
 * attendance, save results, then read the standings, build brackets and give awards. A
 * `Competition` selects the matches for the list, the standings and the brackets, while a single
 * match is addressed by its id. A last group grants and withdraws the role of table official.
 */
import { apiClient } from '../core/client';
import type { DataBody, MetaBody } from '../core/envelopes';
import { path } from '../core/paths';
import type { TableOfficialGrant } from '../records/league';
import type {
  AwardResult,
  AwardStatus,
  BracketReadiness,
  Competition,
  CreateMatchBody,
  GeneratedBrackets,
  GeneratedMatches,
  GenerateMatchesBody,
  LeagueMatch,
  LeagueMatchDetail,
  MatchAttendanceMark,
  MatchAttendanceMeta,
  MatchAttendanceRow,
  MatchBody,
  MatchResultBody,
  StandingsRow,
} from '../records/leagueMatches';

export const adminLeagueMatchesApi = {
  /** Without a competition the server chooses the matches for the signed-in user. */
  list: (params?: Competition) =>
    apiClient.get<DataBody<LeagueMatch[]>>('/admin/league/matches', { params }),
  detail: (matchId: number) =>
    apiClient.get<DataBody<LeagueMatchDetail>>(path`/admin/league/matches/${matchId}`),
  create: (body: CreateMatchBody) => apiClient.post('/admin/league/matches', body),
  update: (matchId: number, body: MatchBody) =>
    apiClient.patch(path`/admin/league/matches/${matchId}`, body),
  remove: (matchId: number) => apiClient.delete(path`/admin/league/matches/${matchId}`),
  /** The count comes in either `data` or `meta`. */
  generate: (body: GenerateMatchesBody) =>
    apiClient.post<Partial<MetaBody<GeneratedMatches, GeneratedMatches>>>(
      '/admin/league/matches/generate',
      body,
    ),
  // Both bracket calls take the same `Competition`, in the query here and in the body of
  // `generateBrackets`. This one just reads, so it can be used to check before generating.
  bracketReadiness: (params: Competition) =>
    apiClient.get<DataBody<BracketReadiness>>('/admin/league/brackets', { params }),
  generateBrackets: (body: Competition) =>
    apiClient.post<DataBody<GeneratedBrackets>>('/admin/league/brackets/generate', body),
  // Results have their own route and body type, apart from `update`.
  saveResult: (matchId: number, body: MatchResultBody) =>
    apiClient.post(path`/admin/league/matches/${matchId}/result`, body),
  attendance: (matchId: number) =>
    apiClient.get<MetaBody<MatchAttendanceRow[], MatchAttendanceMeta>>(
      path`/admin/league/matches/${matchId}/attendance`,
    ),
  // The entries are `MatchAttendanceMark`, not the `MatchAttendanceRow` that `attendance` returns,
  // so rows that were read have to be turned into marks before they are saved.
  saveAttendance: (matchId: number, entries: MatchAttendanceMark[]) =>
    apiClient.post(path`/admin/league/matches/${matchId}/attendance`, { entries }),
  /** `recalculate` rebuilds the table from the played matches first. */
  standings: (params: Competition & { recalculate?: 1 }) =>
    apiClient.get<DataBody<StandingsRow[]>>('/admin/league/standings', { params }),
};

/**
 * The category goes into the route in both calls, but the season travels in the query for `status`
 * and in the body for `award`.
 */
export const adminLeagueAwardsApi = {
  status: (categoryId: number, params: { season_id: number }) =>
    apiClient.get<DataBody<AwardStatus>>(path`/admin/league/awards/${categoryId}`, { params }),
  // The season is optional here, unlike in `status`. award(5) posts `{}` to /admin/league/awards/5
  // and so names no season; a caller that showed the status of one season should pass the same
  // `season_id` on.
  award: (categoryId: number, body: { season_id?: number } = {}) =>
    apiClient.post<DataBody<AwardResult>>(path`/admin/league/awards/${categoryId}`, body),
};

export const adminTableOfficialsApi = {
  list: () => apiClient.get<DataBody<TableOfficialGrant[]>>('/admin/league/table-officials'),
  /** `already` tells that the user held the role before. */
  assign: (userId: number) =>
    apiClient.post<{ meta?: { already?: boolean | null } | null }>(
      '/admin/league/table-officials',
      { user_id: userId },
    ),
  // Takes the user's id, the same one given to `assign`, not an id of the grant.
  revoke: (userId: number) => apiClient.delete(path`/admin/league/table-officials/${userId}`),
};
