/*
 * Sorts make-up requests by whose turn it is and derives from the status what an administrator may
 * do. The filter goes through `bucketOf`, which leaves the question of who must act to the
 * family-sessions predicates, while colours, decisions and option proposals are matched on status
 * strings here. Nothing is kept between calls.
 */
import type { RecoveryDecision, RecoveryRequest } from '@/api-client';
import { esperaLAdmin, esperaLaFamilia } from '@/features/family-sessions';
import { tCode } from '@/i18n';
import { recoveryStatusKey } from '@/shell/recoveryStatusKey';
import { T } from '@/ui';

type Bucket = 'pending' | 'withOption' | 'closed';
export type RequestFilter = 'all' | Bucket;

const STATUS_COLORS = new Map<string, string>([
  ['pending_ai', T.sJustificada],
  ['document_requested', T.sJustificada],
  ['ai_validated', T.sPresent],
  ['admin_approved', T.sPresent],
  ['completed', T.sPresent],
  ['options_proposed', T.sRecuperacio],
  ['option_selected', T.sRecuperacio],
  ['ai_rejected', T.sAbsent],
  ['admin_rejected', T.sAbsent],
  ['missed', T.sAbsent],
]);

/**
 * A status without an entry in the map gets the secondary text colour.
 */
export function statusColor(status: string): string {
  return STATUS_COLORS.get(status) ?? T.tSecondary;
}

export function statusText(status: string | null | undefined): string {
  return status ? tCode('recoveryStatus', status, recoveryStatusKey(status)) : '';
}

/** Whose move it is. */
export function bucketOf(status: string): Bucket {
  // The administrator's turn is tested first, so it wins if both predicates hold. A status that
  // neither claims counts as closed.
  if (esperaLAdmin(status)) return 'pending';
  return esperaLaFamilia(status) ? 'withOption' : 'closed';
}

export function requestsIn(requests: RecoveryRequest[], filter: RequestFilter): RecoveryRequest[] {
  return requests.filter(({ status }) => filter === 'all' || bucketOf(status) === filter);
}

/** In the order of their buttons. */
export function decisionsFor(status: string): RecoveryDecision[] {
  // The document has been asked for already, so asking again is not offered.
  if (status === 'document_requested') return ['approve', 'reject'];
  // A rejection by the automatic check is still open to a person's decision, unlike
  // `admin_rejected`, which gets an empty list.
  const undecided = status === 'pending_ai' || status === 'ai_rejected';
  return undecided ? ['approve', 'request_document', 'reject'] : [];
}

export function awaitsOptions(status: string): boolean {
  return status === 'ai_validated' || status === 'admin_approved';
}

/** The automatic check broke down, which is no rejection: somebody has to read the document. */
export function checkBrokeDown({ status, ai_validation_result }: RecoveryRequest): boolean {
  return status === 'pending_ai' && ai_validation_result?.technical_error === true;
}
