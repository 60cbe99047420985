import type { JustificationType } from './attendance';
import type { SessionSummary } from './sessions';

export type RecoveryStatus =
  | 'pending_ai'
  | 'ai_validated'
  | 'ai_rejected'
  | 'document_requested'
  | 'admin_approved'
  | 'admin_rejected'
  | 'options_proposed'
  | 'option_selected'
  | 'completed'
  | 'missed'
  | 'cancelled'
  | 'expired';

/** The automatic check of a justification document. */
export type AiValidationResult = {
  valid?: boolean | null;
  /** From 0 to 1. */
  confidence?: number | null;
  reasons?: string[] | null;
  /** The check could not run. */
  technical_error?: boolean | null;
};

/** A session offered in place of the missed one. */
export type RecoveryOption = {
  id: number;
  selectable?: boolean | null;
  selected_at?: string | null;
  already_booked?: boolean | null;
  session?: SessionSummary | null;
};

/** A request to make up a missed session. */
export type RecoveryRequest = {
  id: number;
  status: RecoveryStatus;
  player?: { id: number; full_name: string } | null;
  original_session?: { id: number; date: string } | null;
  justification_type?: JustificationType | null;
  /** The last day for the make-up. */
  window_until?: string | null;
  ai_validation_result?: AiValidationResult | null;
  admin_review_notes?: string | null;
  has_document?: boolean | null;
  document_ext?: string | null;
  options?: RecoveryOption[] | null;
};

/** An absence for which a make-up can still be requested. */
export type RecoverableSession = {
  session_id: number;
  player_id: number;
  activity_name?: string | null;
  session_date: string;
  justification_type_id?: number | null;
  window_until?: string | null;
};

export type RecoveryDecision = 'approve' | 'request_document' | 'reject';

export type CancelledSessionPlayer = {
  player_id: number;
  full_name: string;
  is_recovery?: boolean | null;
  had_declared_absence?: boolean | null;
  recovery_request?: { id: number; status: RecoveryStatus; academy?: boolean | null } | null;
};

/** The make-up state of a session that the academy cancelled. */
export type CancelledSessionRecovery = {
  /** Absent means true. */
  recoverable?: boolean | null;
  window_until?: string | null;
  players?: CancelledSessionPlayer[] | null;
};

export type CancelledSessionRecoveryResult = {
  proposed?: { player_id: number }[] | null;
  without_options?: { player_id: number }[] | null;
  skipped?: { player_id: number }[] | null;
};
