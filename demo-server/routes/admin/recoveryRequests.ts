/*
 * Lets an admin decide on a recovery request and offer sessions to make up for the missed one. The
 * candidates route suggests sessions up to the request's window_until, and the options route
 * stores the chosen ones through proposeDays.
 */
import type { Api } from '../../core/api';
import { makeUpCandidates, proposeDays } from '../../rules/recoveryRequests';
import { sessionSummaryView } from '../../views/sessions';

const DECISIONS = ['approve', 'request_document', 'reject'] as const;
/**
 * The review route indexes this table with the decision, so every entry in DECISIONS needs a key
 * here.
 */
const STATUS_AFTER = {
  approve: 'admin_approved',
  request_document: 'document_requested',
  reject: 'admin_rejected',
} as const;

export function adminRecoveryRequestRoutes(api: Api) {
  api.patch('/admin/recovery-requests/:id/review', ({ db, id, body }) => {
    db.recoveryRequests.update(id(), {
      status: STATUS_AFTER[body.oneOf('decision', DECISIONS)],
      admin_review_notes: body.optionalText('notes'),
    });
  });

  api.get('/admin/recovery-requests/:id/candidate-sessions', ({ db, id }) => {
    const { session_id, window_until } = db.recoveryRequests.get(id());
    const days = makeUpCandidates(db, db.sessions.get(session_id), window_until);
    return { data: days.map((day) => sessionSummaryView(db, day)) };
  });

  api.post('/admin/recovery-requests/:id/options', ({ db, id, body }) => {
    // Every session is looked up before anything is proposed, so a failing lookup leaves no
    // partial proposal.
    const days = body.ints('session_ids').map((sessionId) => db.sessions.get(sessionId));
    proposeDays(db, db.recoveryRequests.get(id()).id, days);
  });
}
