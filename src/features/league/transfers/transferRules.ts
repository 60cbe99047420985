/*
 * Holds the fixed values and pure rules of a transfer draft. An edit passes through
 * changedTransferForm, which keeps kind and duration consistent, and transferFormToPayload turns
 * the text of the form into the numeric body, or into null while it is incomplete.
 */
import type { TransferBody, TransferDuration, TransferKind, TransferStatus } from '@/api-client';

export const TRANSFER_STATUSES: readonly TransferStatus[] = [
  'proposed',
  'approved',
  'completed',
  'rejected',
];

/** A transfer in one of these can be neither approved nor rejected. */
export const FINAL_STATUSES: readonly TransferStatus[] = ['completed', 'rejected'];

export const REASON_ALREADY_COMPLETED = 'transfer_already_completed';

export type MarketSubject = 'player' | 'coach';

export type TransferForm = {
  subject: MarketSubject;
  player_id: string;
  coach_user_id: string;
  from_team_id: string;
  to_team_id: string;
  transfer_kind: TransferKind;
  duration_type: TransferDuration;
};

export const TRANSFER_FORM_INITIAL: TransferForm = {
  subject: 'player',
  player_id: '',
  coach_user_id: '',
  from_team_id: '',
  to_team_id: '',
  transfer_kind: 'transfer',
  duration_type: 'full',
};

/** Only loans have a duration. */
export function kindNeedsDuration(kind: TransferKind): boolean {
  return kind === 'loan_full' || kind === 'loan_half';
}

export function changedTransferForm(form: TransferForm, changes: Partial<TransferForm>) {
  const changed: TransferForm = { ...form, ...changes };
  // Looks at the merged form, so changing the kind alone is enough: a loan_half with 'match' that
  // becomes 'transfer' gets 'full'. Otherwise a duration no longer on screen would still be sent.
  // Going back to a loan does not bring 'match' back.
  if (!kindNeedsDuration(changed.transfer_kind)) changed.duration_type = 'full';
  return changed;
}

/** Null while there is nothing to quote or save. */
export function transferFormToPayload(windowId: number, form: TransferForm): TransferBody | null {
  const subjectField = form.subject === 'player' ? 'player_id' : 'coach_user_id';
  // Only the chosen subject's id counts, so a player picked before switching to coach neither
  // satisfies this check nor gets sent. An empty origin is allowed and is omitted below, as
  // Number('') would send 0.
  if (!form[subjectField] || !form.to_team_id) return null;
  return {
    market_window_id: windowId,
    [subjectField]: Number(form[subjectField]),
    ...(form.from_team_id ? { from_team_id: Number(form.from_team_id) } : {}),
    to_team_id: Number(form.to_team_id),
    transfer_kind: form.transfer_kind,
    duration_type: form.duration_type,
  };
}
