/*
 * Handles requests to make up a missed session, from the list of recoverable absences to the
 * chosen replacement. A request moves through statuses: the document check sets the first one, and
 * each later write goes through `requestIn`, which confirms access and then that the current
 * status allows the step. Proposing options is not done here; choosing one needs a request already
 * in `options_proposed`. The choice ends in an attendance row at the new session.
 */
import type { RecoveryStatus } from '@/api-client';

import type { Api, Call } from '../core/api';
import { orNotFound, Refusal } from '../core/errors';
import { fileResponse, type StoredFile } from '../core/files';
import type { RecoveryRequestRow } from '../data/recoveryRequests';
import { hasRole, isGuardianOf, ownChild } from '../rules/access';
import { attendanceOf, isRecoverable, recordAttendance } from '../rules/attendance';
import { windowUntil } from '../rules/recoveryRequests';
import { recoverableSessionView, recoveryRequestView } from '../views/recoveryRequests';

/** The request of the path, for the child's family or an administrator. */
function ownRecoveryRequest({ db, user, id }: Call): RecoveryRequestRow {
  // The request has to be loaded first, because the access check needs the player id stored on it.
  const request = db.recoveryRequests.get(id());
  ownChild(db, user, request.player_id);
  return request;
}

function readRoutes(api: Api) {
  api.get('/recovery-requests', ({ db, user }) => ({
    data: db.recoveryRequests
      .where((request) => hasRole(user, 'admin') || isGuardianOf(db, user, request.player_id))
      .reverse()
      .map((request) => recoveryRequestView(db, request)),
  }));

  // An absence with a request in any status, even a cancelled one, is no longer offered. The POST
  // route applies the same rule and answers 409.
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
    return fileResponse(orNotFound(document));
  });
}

/**
 * 3 × 1,048,576 = 3,145,728 bytes; a document of exactly that size still passes.
 */
const MAX_DOCUMENT_BYTES = 3 * 1_048_576;

/** The demo's automatic check reads only a document's name, and fails one that says it is blurred. */
function checked(document: StoredFile | null) {
  // No document means there is nothing to judge, so the request starts as pending with no verdict.
  if (!document) return { status: 'pending_ai', document, ai_validation_result: null } as const;
  if (document.read().length > MAX_DOCUMENT_BYTES)
    throw new Refusal(413, 'El fitxer és massa gran.');
  // A name such as `foto-borrosa.pdf` lands here. The document is kept and nothing is thrown, so
  // the family can send another through `resubmit-document`.
  if (document.name.includes('borros')) {
    const verdict = { valid: false, confidence: 0.4, reasons: ['El document no es llegeix bé.'] };
    return { status: 'ai_rejected' as const, document, ai_validation_result: verdict };
  }
  const ai_validation_result = { valid: true, confidence: 0.91, reasons: [] };
  return { status: 'ai_validated' as const, document, ai_validation_result };
}

/**
 * Access is checked before status, so an outsider gets the 403 and learns nothing about the state
 * of the request.
 */
function requestIn(call: Call, statuses: RecoveryStatus[]): RecoveryRequestRow {
  const request = ownRecoveryRequest(call);
  if (!statuses.includes(request.status)) {
    throw new Refusal(409, 'La sol·licitud ja no admet aquest canvi.');
  }
  return request;
}

/** What a family does with a make-up request: send it, choose a session, cancel it or amend it. */
function writeRoutes(api: Api) {
  api.post('/sessions/:id/recovery-requests', ({ db, user, id, body }) => {
    const session = db.sessions.get(id());
    const child = ownChild(db, user, body.int('player_id'));
    const absence = { player_id: child.id, session_id: session.id };

    const attendance = attendanceOf(db, session.id, child.id);
    if (!attendance || !isRecoverable(db, attendance)) {
      throw new Refusal(422, 'Aquesta sessió no es pot recuperar.');
    }
    if (db.recoveryRequests.has(absence)) {
      throw new Refusal(409, 'Ja hi ha una sol·licitud per a aquesta sessió.');
    }

    const type = db.justificationTypes.get(body.int('justification_type_id'));
    // `checked` runs while the row is being put together, so a document that is too large throws
    // before anything is stored. A file is read from the body just for the types that require one.
    const request = db.recoveryRequests.insert({
      ...absence,
      ...checked(type.requires_document ? body.file('document') : null),
      justification_type_id: type.id,
      window_until: windowUntil(db, session, type.id),
      admin_review_notes: null,
    });
    return { data: recoveryRequestView(db, request) };
  });

  api.post('/recovery-requests/:id/select-option', (call) => {
    const { db, body } = call;
    const request = requestIn(call, ['options_proposed']);
    const option = db.recoveryOptions.get(body.int('option_id'));
    // The options come from the request's own view, so an option that belongs to another request
    // is refused, as is one no longer marked selectable.
    const offered = recoveryRequestView(db, request).options ?? [];
    if (!offered.some(({ id, selectable }) => id === option.id && selectable)) {
      throw new Refusal(409, 'Aquesta opció ja no es pot escollir.');
    }

    // Three writes go together: the option, the request and the child's attendance at the new
    // session. `is_recovery` also makes `isRecoverable` refuse that session, so a make-up cannot
    // itself be made up.
    db.recoveryOptions.update(option.id, { selected_at: db.clock.timestamp() });
    db.recoveryRequests.update(request.id, { status: 'option_selected' });
    recordAttendance(db, option.session_id, request.player_id, { is_recovery: true });
  });

  // Once an option is selected the request can no longer be cancelled here, as its attendance has
  // already been recorded.
  api.patch('/recovery-requests/:id/cancel', (call) => {
    const request = requestIn(call, ['pending_ai', 'ai_validated', 'options_proposed']);
    call.db.recoveryRequests.update(request.id, { status: 'cancelled' });
  });

  api.post('/recovery-requests/:id/resubmit-document', (call) => {
    const request = requestIn(call, ['ai_rejected', 'document_requested']);
    // The new result overwrites status, document and verdict together, so a second unreadable
    // document leads back to `ai_rejected` and can be replaced again.
    call.db.recoveryRequests.update(request.id, checked(call.body.file('document')));
  });
}

export function recoveryRequestRoutes(api: Api) {
  readRoutes(api);
  writeRoutes(api);
}
