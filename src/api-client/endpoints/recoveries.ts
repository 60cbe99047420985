/*
 * Follows a recovery request from both sides. Under `/recovery-requests` a family lists, opens,
 * answers or cancels its requests and sends documents; under `/admin` staff review a request, look
 * up candidate sessions and propose some of them. The last three methods start from a cancelled
 * session instead of a request, so they take a session id. Documents travel as multipart forms and
 * the other writes as JSON.
 */
import { apiClient } from '../core/client';
import type { DataBody } from '../core/envelopes';
import { postMultipart } from '../core/multipart';
import { path } from '../core/paths';
import type {
  CancelledSessionRecovery,
  CancelledSessionRecoveryResult,
  RecoverableSession,
  RecoveryDecision,
  RecoveryRequest,
} from '../records/recoveries';
import type { SessionSummary } from '../records/sessions';

export const recoveryApi = {
  list: () => apiClient.get<DataBody<RecoveryRequest[]>>('/recovery-requests'),
  recoverable: () =>
    apiClient.get<DataBody<RecoverableSession[]>>('/recovery-requests/recoverable'),
  show: (requestId: number) =>
    apiClient.get<DataBody<RecoveryRequest>>(path`/recovery-requests/${requestId}`),
  /** The form holds "player_id", "justification_type_id" and, when attached, "document". */
  create: (sessionId: number, form: FormData) =>
    postMultipart(path`/sessions/${sessionId}/recovery-requests`, form),
  // Wants the id of a proposed option, not the id of the session behind it.
  selectOption: (requestId: number, optionId: number) =>
    apiClient.post(path`/recovery-requests/${requestId}/select-option`, { option_id: optionId }),
  cancel: (requestId: number) => apiClient.patch(path`/recovery-requests/${requestId}/cancel`, {}),
  /** A path for `getMediaUrl`; nothing is sent. */
  documentUrl: (requestId: number) => path`/api/v1/recovery-requests/${requestId}/document`.build(),
  /** The form holds "document". */
  resubmitDocument: (requestId: number, form: FormData) =>
    postMultipart(path`/recovery-requests/${requestId}/resubmit-document`, form),

  // Notes left undefined drop out of the JSON, so an approval without notes sends just `{
  // decision: 'approve' }`.
  review: (requestId: number, decision: RecoveryDecision, notes?: string) =>
    apiClient.patch(path`/admin/recovery-requests/${requestId}/review`, { decision, notes }),
  // Offers several sessions in one call. Their ids go as a JSON array, not as the comma-joined
  // text used in queries elsewhere.
  proposeOptions: (requestId: number, sessionIds: number[]) =>
    apiClient.post(path`/admin/recovery-requests/${requestId}/options`, {
      session_ids: sessionIds,
    }),
  candidateSessions: (requestId: number) =>
    apiClient.get<DataBody<SessionSummary[]>>(
      path`/admin/recovery-requests/${requestId}/candidate-sessions`,
    ),
  cancelledSession: (sessionId: number) =>
    apiClient.get<DataBody<CancelledSessionRecovery>>(path`/admin/sessions/${sessionId}/recovery`),
  cancelledSessionCandidates: (sessionId: number) =>
    apiClient.get<DataBody<SessionSummary[]>>(
      path`/admin/sessions/${sessionId}/recovery/candidates`,
    ),
  // Two kinds of session meet here: `sessionId` in the path is the cancelled one, while
  // `sessionIds` in the body are the sessions offered in its place to the players listed.
  openCancelledSession: (sessionId: number, playerIds: number[], sessionIds: number[]) =>
    apiClient.post<DataBody<CancelledSessionRecoveryResult>>(
      path`/admin/sessions/${sessionId}/recovery`,
      { player_ids: playerIds, session_ids: sessionIds },
    ),
};
