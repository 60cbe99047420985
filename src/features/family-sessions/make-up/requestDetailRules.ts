/*
 * Works out what the detail of a make-up request shows, from the request's own data: a status
 * colour, the blocks under the summary, the window text and the outcome of the document check. The
 * functions hold no state and return plain values, with null for a block, text or percentage that
 * is to be left out. Options and reasons are tested with Array.isArray first, so another shape
 * counts as no list.
 */
import type { AiValidationResult, RecoveryOption, RecoveryRequest } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { T } from '@/ui';

const STATUS_COLORS = new Map<string, string>([
  ['pending_ai', T.sJustificada],
  ['ai_validated', T.sPresent],
  ['ai_rejected', T.sAbsent],
  ['options_proposed', T.sRecuperacio],
  ['option_selected', T.sRecuperacio],
  ['option_chosen', T.sRecuperacio],
  ['completed', T.sPresent],
  ['missed', T.sAbsent],
  ['expired', T.tTertiary],
  ['cancelled', T.tTertiary],
]);

const VERDICTS = {
  unchecked: { icon: 'clock', tone: 'warning', label: 'recovery.detail.docManualReview' },
  valid: { icon: 'check', tone: 'accent', label: 'recovery.detail.docValid' },
  invalid: { icon: 'x', tone: 'danger', label: 'recovery.detail.docInvalid' },
} as const;

/**
 * Statuses outside the map, such as document_requested or admin_approved, get the secondary
 * colour.
 */
export function detailStatusColor(status: string): string {
  return STATUS_COLORS.get(status) ?? T.tSecondary;
}

/** What the request shows under its summary. */
export function detailBlocks({ status, options }: Pick<RecoveryRequest, 'status' | 'options'>) {
  const listed = Array.isArray(options) ? options : null;
  // An empty list hides the proposals, but scheduled is then an empty array and not null, so a
  // caller must cope with a selected option that is not in the list.
  return {
    resubmit: status === 'ai_rejected' || status === 'document_requested',
    expired: status === 'expired',
    proposed: status === 'options_proposed' && listed?.length ? listed : null,
    scheduled: status === 'option_selected' && listed ? listed.filter(isChosen) : null,
    cancel: ['pending_ai', 'ai_validated', 'options_proposed'].includes(status),
  };
}

export function isChosen(option: RecoveryOption): boolean {
  return Boolean(option.selected_at);
}

/** The last day for the make-up once the server has fixed it, else the weeks that its type grants. */
export function windowText({ window_until, justification_type }: RecoveryRequest): string | null {
  if (window_until) return t('recovery.detail.until', { date: formatDayDate(window_until) });
  // Zero weeks reads as no window, like null.
  const weeks = justification_type?.recovery_window_weeks;
  return weeks ? t('recovery.detail.weeks', { count: weeks }) : null;
}

/** The automatic check as the family sees it. One that could not run has no confidence to show. */
export function checkOutcome({ technical_error, valid, confidence, reasons }: AiValidationResult) {
  const remarks = Array.isArray(reasons) ? reasons.filter(Boolean) : [];
  if (technical_error === true) return { ...VERDICTS.unchecked, percent: null, remarks };
  // A confidence of 0.873 gives 87; a missing or non-numeric one gives 0.
  const percent = Math.round((Number(confidence) || 0) * 100);
  return { ...VERDICTS[valid === true ? 'valid' : 'invalid'], percent, remarks };
}
