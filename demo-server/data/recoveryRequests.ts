/*
 * Seeds requests to make up a missed session, with their supporting documents, and the sessions
 * offered in return. Two requests are written out in full, and the rest come from the short list
 * in `otherFamiliesRequests`. The helper `absence` works out what depends on the session, namely
 * the deadline and the note. It reads players and sessions from the database, so both must be
 * seeded before `seedRecoveryRequests` runs. Options refer to requests through the
 * `RECOVERY_REQUEST` constants.
 */
import type { AiValidationResult, RecoveryStatus } from '@/api-client';

import { timestampOf } from '../core/clock';
import type { StoredFile } from '../core/files';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { pdfFile } from '../drawing/pdf';
import { pngFile } from '../drawing/png';
import { GROUP, JUSTIFICATION, PLAYER, RECOVERY_REQUEST, SESSION, sessionId } from '../ids';
import { groupsOf } from '../rules/groups';
import { windowUntil } from '../rules/recoveryRequests';
import { fullName } from '../views/names';

export type RecoveryRequestRow = Row & {
  status: RecoveryStatus;
  player_id: number;
  session_id: number;
  justification_type_id: number;
  window_until: string | null;
  /**
   * Null when no check has been made. A result can also report a technical error in place of a
   * confidence and reasons.
   */
  ai_validation_result: AiValidationResult | null;
  /**
   * Null in all the seeded requests, even the approved and rejected ones.
   */
  admin_review_notes: string | null;
  document: StoredFile | null;
};

/**
 * `date` must be year, month and day joined by hyphens: splitting and reversing turns '2030-03-09'
 * into '09/03/2030' for the printed note.
 */
function medicalNote(patient: string, date: string): StoredFile {
  return pdfFile('justificant.pdf', [
    {
      title: 'Justificant mèdic',
      lines: [
        'Consultori de Vilanova del Turó',
        `Pacient: ${patient}`,
        `Data de la visita: ${date.split('-').reverse().join('/')}`,
        'Es recomana repòs esportiu durant tres dies.',
      ],
    },
    {
      title: 'Recomanacions',
      lines: ["Tornar a l'activitat a poc a poc.", 'Document de mostra, sense cap validesa.'],
    },
  ]);
}

/** A sheet with a coloured letterhead and grey lines for its text. */
function photographedNote(): StoredFile {
  // The painter works with fractions of the sheet, not pixels. The top 12% is the letterhead.
  // Below it, `(y * 100) % 6 < 1.2` draws a line at each multiple of 6% of the height, the first
  // at 24% because the text area starts just after 20%. On 420 pixels that is a line about 5
  // pixels thick every 25.
  return pngFile('justificant.png', 300, 420, (x, y) => {
    if (y < 0.12) return [60, 120, 170];
    const onLine = y > 0.2 && y < 0.7 && (y * 100) % 6 < 1.2;
    return onLine && x > 0.1 && x < 0.9 ? [150, 150, 150] : [246, 244, 238];
  });
}

/**
 * Only the player and the status are required; whatever else an entry omits is filled in by
 * `seedRecoveryRequests`.
 */
type OtherRequest = Partial<RecoveryRequestRow> & Pick<RecoveryRequestRow, 'player_id' | 'status'>;

/** One in each remaining status, in id order from `RECOVERY_REQUEST.checkBrokeDown`. */
function otherFamiliesRequests(): OtherRequest[] {
  // Explicit nulls, since leaving the keys out would let the default approval and the generated
  // medical note through.
  const unchecked = { ai_validation_result: null, document: null };
  const refused = { valid: false, confidence: 0.81, reasons: ['La data no coincideix.'] };
  // A request's id is its index here added to `RECOVERY_REQUEST.checkBrokeDown`, so inserting or
  // moving an entry renumbers those after it, and `seedRecoveryOptions` refers to one of them by
  // constant.
  return [
    {
      player_id: 2,
      status: 'pending_ai',
      document: photographedNote(),
      ai_validation_result: { valid: false, technical_error: true },
    },
    { player_id: 3, status: 'ai_validated' },
    {
      player_id: 4,
      status: 'admin_approved',
      justification_type_id: JUSTIFICATION.notice,
      ...unchecked,
    },
    { player_id: 5, status: 'document_requested', ai_validation_result: refused },
    { player_id: 6, status: 'option_selected' },
    { player_id: 11, status: 'admin_rejected', ai_validation_result: refused },
    { player_id: 17, status: 'completed' },
    { player_id: 18, status: 'missed' },
    { player_id: 19, status: 'cancelled' },
    { player_id: 24, status: 'expired' },
  ];
}

export function seedRecoveryRequests(db: Db): RecoveryRequestRow[] {
  // Builds the fields that follow from who missed which session and why. The note carries the
  // session's own date, so the document agrees with the absence.
  const absence = (player_id: number, session_id: number, justification_type_id: number) => {
    const session = db.sessions.get(session_id);
    return {
      player_id,
      session_id,
      justification_type_id,
      window_until: windowUntil(db, session, justification_type_id),
      admin_review_notes: null,
      document: medicalNote(fullName(db.players.get(player_id)), session.session_date),
    };
  };

  return [
    {
      id: RECOVERY_REQUEST.pauOptionsProposed,
      status: 'options_proposed',
      ...absence(PLAYER.pau, SESSION.pauIll, JUSTIFICATION.illness),
      ai_validation_result: { valid: true, confidence: 0.94, reasons: [] },
    },
    {
      id: RECOVERY_REQUEST.nilAwaitingReview,
      status: 'ai_rejected',
      ...absence(PLAYER.nil, SESSION.nilInjured, JUSTIFICATION.injury),
      ai_validation_result: {
        valid: false,
        confidence: 0.62,
        reasons: ['No es veu el segell del centre mèdic.'],
      },
    },
    ...otherFamiliesRequests().map((request, index) => {
      // The justification is taken out before the row is built because `absence` needs it to work
      // out `window_until`. Spreading `request` alone would change the type but leave a deadline
      // computed for illness.
      const { player_id, justification_type_id = JUSTIFICATION.illness } = request;
      // Uses the child's first group, or `GROUP.aleviMonday` for a child who is in none, so that
      // there is a session to have missed. `request` is spread last below, which lets its nulls
      // and refusals replace the default approval.
      const groupId = groupsOf(db, player_id)[0]?.id ?? GROUP.aleviMonday;
      return {
        id: RECOVERY_REQUEST.checkBrokeDown + index,
        ...absence(player_id, sessionId(groupId, -1), justification_type_id),
        ai_validation_result: { valid: true, confidence: 0.9, reasons: [] },
        ...request,
      };
    }),
  ];
}

export type RecoveryOptionRow = Row & {
  request_id: number;
  session_id: number;
  /**
   * Null while the family has not chosen this option.
   */
  selected_at: string | null;
};

/**
 * Offers two Thursday sessions, in weeks 1 and 2, for each of two requests. The first request has
 * no choice yet; the second has its week 2 option chosen yesterday, and the other option stays
 * with a null `selected_at`.
 */
export function seedRecoveryOptions({ clock }: Db): RecoveryOptionRow[] {
  const option = (request_id: number, week: number, selected_at: string | null = null) => ({
    request_id,
    session_id: sessionId(GROUP.aleviThursday, week),
    selected_at,
  });
  return numbered([
    option(RECOVERY_REQUEST.pauOptionsProposed, 1),
    option(RECOVERY_REQUEST.pauOptionsProposed, 2),
    option(RECOVERY_REQUEST.optionSelected, 1),
    option(RECOVERY_REQUEST.optionSelected, 2, timestampOf(clock.day(-1))),
  ]);
}
