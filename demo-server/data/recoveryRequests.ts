import type { AiValidationResult, RecoveryStatus } from '@/api-client';

import { addDays } from '../core/clock';
import type { StoredFile } from '../core/files';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { pdfFile } from '../drawing/pdf';
import { GROUP, JUSTIFICATION, PLAYER, RECOVERY_REQUEST, SESSION, sessionId } from '../ids';
import { fullName } from '../views/names';

export type RecoveryRequestRow = Row & {
  status: RecoveryStatus;
  player_id: number;
  session_id: number;
  justification_type_id: number;
  window_until: string | null;
  ai_validation_result: AiValidationResult | null;
  admin_review_notes: string | null;
  document: StoredFile | null;
};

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

export function seedRecoveryRequests(db: Db): RecoveryRequestRow[] {
  const absence = (player_id: number, session_id: number, justification_type_id: number) => {
    const date = db.sessions.get(session_id).session_date;
    const weeks = db.justificationTypes.get(justification_type_id).recovery_window_weeks;
    return {
      player_id,
      session_id,
      justification_type_id,
      window_until: addDays(date, weeks * 7),
      admin_review_notes: null,
      document: medicalNote(fullName(db.players.get(player_id)), date),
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
  ];
}

export type RecoveryOptionRow = Row & {
  request_id: number;
  session_id: number;
  selected_at: string | null;
};

export function seedRecoveryOptions(): RecoveryOptionRow[] {
  return numbered(
    [1, 2].map((week) => ({
      request_id: RECOVERY_REQUEST.pauOptionsProposed,
      session_id: sessionId(GROUP.aleviThursday, week),
      selected_at: null,
    })),
  );
}
