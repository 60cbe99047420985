/*
 * Reads and writes observations of one player, and creates them in bulk for several. The list is a
 * bare array, while the bulk answers are typed with an envelope.
 */
import { apiClient } from '../core/client';
import type { DataBody } from '../core/envelopes';
import { path, type QueryParams } from '../core/paths';
import type {
  Observation,
  ObservationBulkBody,
  ObservationCandidate,
  ObservationCandidateFilter,
  ObservationCreateBody,
  ObservationUpdateBody,
} from '../records/observations';

export const observationsApi = {
  list: (playerId: number, params?: QueryParams) =>
    apiClient.get<Observation[]>(path`/players/${playerId}/observations`, { params }),
  // The player in the path comes from the body, so the two cannot disagree; the body is still sent
  // whole, `player_id` included.
  create: (body: ObservationCreateBody) =>
    apiClient.post(path`/players/${body.player_id}/observations`, body),
  update: (playerId: number, observationId: number, body: ObservationUpdateBody) =>
    apiClient.patch(path`/players/${playerId}/observations/${observationId}`, body),
  bulk: (body: ObservationBulkBody) =>
    apiClient.post<DataBody<{ count?: number | null }>>('/observations/bulk', body),
  // The ids travel as one comma-separated value: `[3, 5]` becomes "3,5". Without ids the optional
  // call leaves undefined.
  bulkCandidates: ({ q, player_ids }: ObservationCandidateFilter) =>
    apiClient.get<DataBody<ObservationCandidate[]>>('/observations/bulk/candidates', {
      params: { q, player_ids: player_ids?.join(',') },
    }),
};
