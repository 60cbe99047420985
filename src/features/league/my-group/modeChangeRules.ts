/*
 * Holds the empty draft of a mode change request and words the academy's answer to an earlier one.
 */
import { unwrapList, type LeagueMode, type ModeChangeRequest } from '@/api-client';
import { t } from '@/i18n';
import { joinFilled } from '@/lib/text';

import { enrolmentModeLabel } from '../labels';

export type ModeChangeForm = { mode: LeagueMode | null; reason: string };

/**
 * No mode is picked at the start; `null` keeps that apart from a real choice.
 */
export const EMPTY_MODE_CHANGE: ModeChangeForm = { mode: null, reason: '' };

/**
 * Expects a settled request: a status other than `accepted` or `expired` reads as rejected, which
 * would include `pending`.
 */
function verdictOf({ status, requested_mode }: ModeChangeRequest): string {
  if (status === 'accepted') {
    return t('modeChange.familyAccepted', { mode: enrolmentModeLabel(requested_mode) });
  }
  return t(status === 'expired' ? 'modeChange.familyExpired' : 'modeChange.familyRejected');
}

/** What the academy said to the latest request that it has settled, with its note. */
export function lastAnswer(history: ModeChangeRequest[] | null | undefined) {
  // Takes the first settled entry, so the history must come newest first. A pending request at the
  // head does not hide the answer before it; with nothing settled the result is `null`.
  const settled = unwrapList(history).find(({ status }) => status !== 'pending');
  return settled ? joinFilled(' ', [verdictOf(settled), settled.decision_note]) : null;
}
