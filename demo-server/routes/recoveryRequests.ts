import type { Api, Call } from '../core/api';
import { notFound } from '../core/errors';
import { fileResponse } from '../core/files';
import type { RecoveryRequestRow } from '../data/recoveryRequests';
import { hasRole, isGuardianOf, ownChild } from '../rules/access';
import { isRecoverable } from '../rules/attendance';
import { recoverableSessionView } from '../views/recoverableSessions';
import { recoveryRequestView } from '../views/recoveryRequests';

/** The request of the path, for the child's family or an administrator. */
export function ownRecoveryRequest({ db, user, id }: Call): RecoveryRequestRow {
  const request = db.recoveryRequests.get(id());
  ownChild(db, user, request.player_id);
  return request;
}

export function recoveryRequestRoutes(api: Api) {
  api.get('/recovery-requests', ({ db, user }) => ({
    data: db.recoveryRequests
      .where((request) => hasRole(user, 'admin') || isGuardianOf(db, user, request.player_id))
      .reverse()
      .map((request) => recoveryRequestView(db, request)),
  }));

  api.get('/recovery-requests/recoverable', ({ db, user }) => ({
    data: db.attendance
      .where((row) => isGuardianOf(db, user, row.player_id) && isRecoverable(db, row))
      .filter(({ player_id, session_id }) => !db.recoveryRequests.has({ player_id, session_id }))
      .map((row) => recoverableSessionView(db, row)),
  }));

  api.get('/recovery-requests/:id', (call) => ({
    data: recoveryRequestView(call.db, ownRecoveryRequest(call)),
  }));

  api.get('/recovery-requests/:id/document', (call) => {
    const { document } = ownRecoveryRequest(call);
    if (!document) throw notFound();
    return fileResponse(document);
  });
}
