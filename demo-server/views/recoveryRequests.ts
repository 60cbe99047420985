import type { RecoveryOption, RecoveryRequest } from '@/api-client';

import { extensionOf } from '../core/files';
import type { RecoveryOptionRow, RecoveryRequestRow } from '../data/recoveryRequests';
import type { Db } from '../db';
import { hoursUntilStart, rosterOf } from '../rules/sessions';
import { personRef } from './names';
import { sessionSummaryView } from './sessions';

function optionView(db: Db, option: RecoveryOptionRow, playerId: number): RecoveryOption {
  const session = db.sessions.get(option.session_id);
  const booked = option.selected_at === null && rosterOf(db, session).includes(playerId);
  return {
    id: option.id,
    selectable: !booked && session.status === 'scheduled' && hoursUntilStart(db, session) > 0,
    selected_at: option.selected_at,
    already_booked: booked,
    session: {
      ...sessionSummaryView(db, session),
      // The family's screen shows these times as they come.
      start_time: session.start_time.slice(0, 5),
      end_time: session.end_time.slice(0, 5),
    },
  };
}

export function recoveryRequestView(db: Db, request: RecoveryRequestRow): RecoveryRequest {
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
