/*
 * Builds what the API returns about making up missed sessions: a request with its proposed
 * options, and a single absence with its window. The request view finds its options by request id
 * and hands each one to a helper together with the player's id, because whether an option can be
 * picked depends on that child's own bookings as well as on the session.
 */
import type { RecoverableSession, RecoveryOption, RecoveryRequest } from '@/api-client';

import { extensionOf } from '../core/files';
import type { AttendanceRow } from '../data/attendance';
import type { RecoveryOptionRow, RecoveryRequestRow } from '../data/recoveryRequests';
import type { Db } from '../db';
import { windowUntil } from '../rules/recoveryRequests';
import { activityOf, hoursUntilStart, rosterOf } from '../rules/sessions';
import { hoursOf } from './hours';
import { personRef } from './names';
import { sessionSummaryView } from './sessions';

function optionView(db: Db, option: RecoveryOptionRow, playerId: number): RecoveryOption {
  const session = db.sessions.get(option.session_id);
  // A chosen option keeps this false even when the roster holds the player, so the flag marks only
  // a place held apart from the choice.
  const booked = option.selected_at === null && rosterOf(db, session).includes(playerId);
  // The bound is strict: at 0 hours, the moment of the start, the option is closed.
  return {
    id: option.id,
    selectable: !booked && session.status === 'scheduled' && hoursUntilStart(db, session) > 0,
    selected_at: option.selected_at,
    already_booked: booked,
    session: {
      ...sessionSummaryView(db, session),
      // The family's screen shows these times as they come.
      ...hoursOf(session),
    },
  };
}

export function recoveryRequestView(db: Db, request: RecoveryRequestRow): RecoveryRequest {
  // The document is taken out of the spread, so its stored value stays behind and the response
  // tells just whether there is one and its extension.
  const { document, ...fields } = request;
  const session = db.sessions.get(request.session_id);
  return {
    ...fields,
    player: personRef(db.players.get(request.player_id)),
    original_session: { id: session.id, date: session.session_date },
    justification_type: db.justificationTypes.get(request.justification_type_id),
    has_document: document !== null,
    document_ext: document && extensionOf(document),
    options: db.recoveryOptions
      .where({ request_id: request.id })
      .map((option) => optionView(db, option, request.player_id)),
  };
}

export function recoverableSessionView(db: Db, absence: AttendanceRow): RecoverableSession {
  const { session_id, player_id, justification_type_id } = absence;
  const session = db.sessions.get(session_id);
  return {
    session_id,
    player_id,
    justification_type_id,
    activity_name: activityOf(db, session).name,
    session_date: session.session_date,
    window_until: windowUntil(db, session, justification_type_id),
  };
}
