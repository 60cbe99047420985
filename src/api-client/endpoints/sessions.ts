/*
 * Lists, opens and updates sessions. In `show`, a child id of 0 or null becomes undefined and
 * drops out of the query, so `show(4, 0)` requests `/sessions/4` and `show(4, 7)` adds
 * `player_id=7`.
 */
import { apiClient } from '../core/client';
import type { DataBody } from '../core/envelopes';
import { path } from '../core/paths';
import type { Session, SessionsParams, UpdateSessionBody } from '../records/sessions';

export const sessionsApi = {
  list: (params: SessionsParams) => apiClient.get<DataBody<Session[]>>('/sessions', { params }),
  /** A family names the child whose attendance it wants; staff name none. */
  show: (sessionId: number, playerId?: number | null) =>
    apiClient.get<DataBody<Session>>(path`/sessions/${sessionId}`, {
      params: { player_id: playerId || undefined },
    }),
  update: (sessionId: number, body: UpdateSessionBody) =>
    apiClient.patch(path`/sessions/${sessionId}`, body),
};
