/*
 * Lets administrators offer make-up days to the children of a cancelled session. One route shows
 * the rostered children with the request tied to the session, one lists the candidate days inside
 * the recovery window, and the last offers chosen days to chosen children. All three start with
 * `cancelledSession`, which answers 409 for a session in any other status. An offer reuses the
 * child's request or opens one, and ends as skipped, without_options or proposed.
 */
import type {
  CancelledSessionPlayer,
  CancelledSessionRecovery,
  CancelledSessionRecoveryResult,
  RecoveryStatus,
} from '@/api-client';

import type { Api, Call } from '../../core/api';
import { Refusal } from '../../core/errors';
import { sortBy } from '../../core/lists';
import type { SessionRow } from '../../data/sessions';
import type { Db } from '../../db';
import { JUSTIFICATION } from '../../ids';
import { attendanceOf } from '../../rules/attendance';
import { makeUpCandidates, proposeDays, windowUntil } from '../../rules/recoveryRequests';
import { rosterOf } from '../../rules/sessions';
import { fullName } from '../../views/names';
import { sessionSummaryView } from '../../views/sessions';

/**
 * A request opened for the cancelled session itself takes new days only in one of these statuses.
 */
const OPEN_TO_OFFERS: RecoveryStatus[] = ['cancelled', 'ai_validated', 'admin_approved', 'expired'];

function cancelledSession({ db, id }: Call): SessionRow {
  const session = db.sessions.get(id());
  if (session.status !== 'cancelled') throw new Refusal(409, 'La sessió no està cancel·lada.');
  return session;
}

function windowEnd(db: Db, session: SessionRow): string {
  return windowUntil(db, session, JUSTIFICATION.academyCancellation);
}

/** The child's request for this session, or the one that booked it as a make-up. */
function requestOf(db: Db, session: SessionRow, player_id: number) {
  // Only an option with `selected_at` set ties a request to this session; a day that was merely
  // proposed does not.
  const booked = (request_id: number) =>
    db.recoveryOptions
      .where({ request_id, session_id: session.id })
      .some((option) => option.selected_at !== null);
  return db.recoveryRequests
    .where({ player_id })
    .find((request) => request.session_id === session.id || booked(request.id));
}

function childView(db: Db, session: SessionRow, playerId: number): CancelledSessionPlayer {
  const attendance = attendanceOf(db, session.id, playerId);
  const request = requestOf(db, session, playerId);
  // An absence counts as declared only when the intent is exactly false. With no attendance row,
  // or no answer in it, this stays false.
  return {
    player_id: playerId,
    full_name: fullName(db.players.get(playerId)),
    is_recovery: attendance?.is_recovery ?? false,
    had_declared_absence: attendance?.intent_to_attend === false,
    recovery_request: request && {
      id: request.id,
      status: request.status,
      academy: request.justification_type_id === JUSTIFICATION.academyCancellation,
    },
  };
}

function offerDays(db: Db, session: SessionRow, player_id: number, days: SessionRow[]) {
  const existing = requestOf(db, session, player_id);
  // Applies only to a request opened for this session. One that had booked this session as its
  // make-up goes on whatever its status, because the cancellation took that day away.
  if (existing?.session_id === session.id && !OPEN_TO_OFFERS.includes(existing.status)) {
    return 'skipped';
  }

  // The request is inserted before the free days are known, so a child who ends as
  // `without_options` still has one. Its first status is in OPEN_TO_OFFERS, which lets a later
  // offer reuse it.
  const { id: request_id } =
    existing ??
    db.recoveryRequests.insert({
      status: 'admin_approved',
      player_id,
      session_id: session.id,
      justification_type_id: JUSTIFICATION.academyCancellation,
      window_until: windowEnd(db, session),
      ai_validation_result: null,
      admin_review_notes: null,
      document: null,
    });
  // Drops the days whose roster already has the child. Of two days posted, a child on one is
  // offered the other; a child on both ends as `without_options`.
  const free = days.filter((day) => !rosterOf(db, day).includes(player_id));
  if (free.length === 0) return 'without_options';

  proposeDays(db, request_id, free);
  return 'proposed';
}

/** The make-up days that the academy offers after cancelling a session. */
export function adminCancelledSessionRoutes(api: Api) {
  api.get('/admin/sessions/:id/recovery', (call): { data: CancelledSessionRecovery } => {
    const { db } = call;
    const session = cancelledSession(call);
    const players = rosterOf(db, session).map((id) => childView(db, session, id));
    return {
      data: {
        recoverable: db.schedules.get(session.schedule_id).allows_recovery,
        window_until: windowEnd(db, session),
        players: sortBy(players, (child) => child.full_name),
      },
    };
  });

  api.get('/admin/sessions/:id/recovery/candidates', (call) => {
    const { db } = call;
    const session = cancelledSession(call);
    const groupOf = (day: SessionRow) => db.schedules.get(day.schedule_id);
    return {
      data: makeUpCandidates(db, session, windowEnd(db, session)).map((day) => ({
        ...sessionSummaryView(db, day),
        same_activity: groupOf(day).activity_id === groupOf(session).activity_id,
      })),
    };
  });

  api.post('/admin/sessions/:id/recovery', (call) => {
    const { db, body } = call;
    const session = cancelledSession(call);
    const days = body.ints('session_ids').map((id) => db.sessions.get(id));
    const data: CancelledSessionRecoveryResult = {};
    for (const player_id of body.ints('player_ids')) {
      const outcome = offerDays(db, session, player_id, days);
      // A list is created with its first child, so an outcome that nobody reached is absent from
      // the answer, not empty.
      data[outcome] = [...(data[outcome] ?? []), { player_id }];
    }
    return { data };
  });
}
