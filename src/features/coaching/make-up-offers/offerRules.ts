import {
  unwrapList,
  type CancelledSessionPlayer,
  type CancelledSessionRecovery,
  type CancelledSessionRecoveryResult,
  type RecoveryStatus,
  type SessionSummary,
} from '@/api-client';
import { t } from '@/i18n';
import { compareText } from '@/lib/collections';
import { joinFilled } from '@/lib/text';

const SENDABLE_RECOVERY_STATUSES: readonly RecoveryStatus[] = [
  'cancelled',
  'ai_validated',
  'admin_approved',
];

/** Whether days can be offered to this child's family. */
export function esPotEnviar(child: CancelledSessionPlayer, recoverable = true): boolean {
  const request = child.recovery_request;
  // A child who came to make up another session is owed a day even when this one has no make-ups.
  if (child.is_recovery) return request?.status === 'option_selected';
  if (!recoverable) return false;
  if (!request) return true;
  if (request.status === 'expired') return request.academy === true;
  return SENDABLE_RECOVERY_STATUSES.includes(request.status);
}

const marcatPerDefecte = esPotEnviar;

function playerIdsOf(rows: { player_id: number }[] | null | undefined): number[] {
  return unwrapList(rows).map((row) => row.player_id);
}

/** The children on the card, and those ticked at first. No rows: there is nothing to offer. */
export function offerListOf(state: CancelledSessionRecovery) {
  const recoverable = state.recoverable !== false;
  const listed = unwrapList(state.players).filter((child) => recoverable || child.is_recovery);
  const ticked = listed.filter((child) => marcatPerDefecte(child, recoverable));
  return {
    recoverable,
    rows: recoverable || ticked.length > 0 ? listed : [],
    // A child may be listed twice, as a member of the group and for a make-up.
    defaultSelection: [...new Set(playerIdsOf(ticked))],
  };
}

export function inTimeOrder(days: readonly SessionSummary[]): SessionSummary[] {
  return [...days].sort(
    (a, b) =>
      compareText(a.session_date ?? '', b.session_date ?? '') ||
      compareText(a.start_time ?? '', b.start_time ?? '') ||
      a.id - b.id,
  );
}

/** What became of the offer, a paragraph for each outcome. */
export function sentReport(result: CancelledSessionRecoveryResult | null): string {
  const proposed = new Set(playerIdsOf(result?.proposed));
  const without = new Set(playerIdsOf(result?.without_options));
  const skipped = playerIdsOf(result?.skipped).filter(
    (id) => !proposed.has(id) && !without.has(id),
  );

  return joinFilled('\n\n', [
    t('admin.cancelledRecovery.sentBody', { count: proposed.size }),
    without.size > 0 && t('admin.cancelledRecovery.sentWithoutOptions', { count: without.size }),
    skipped.length > 0 && t('admin.cancelledRecovery.sentSkipped', { count: skipped.length }),
  ]);
}
