/*
 * Words what a change to a group does to its sessions, both as a preview and as the result of a
 * save. `touchesSessions` tells whether a preview calls for a confirmation, and the other exported
 * functions build the texts. Counts may be missing, and `counted` turns a missing or zero count
 * into null, which its callers drop or replace with a general text.
 */
import type { ScheduleChangePreview, ScheduleUpdateResult } from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { joinFilled } from '@/lib/text';

/** Only an explicit 0 of both is harmless: a missing count could hide anything. */
export function touchesSessions({ will_delete, will_generate }: ScheduleChangePreview): boolean {
  return will_delete !== 0 || will_generate !== 0;
}

/**
 * Null, not an empty text, lets callers use `??` for a fallback.
 */
function counted(key: TextKey, count: number | null | undefined): string | null {
  return count ? t(key, { count }) : null;
}

/** What new dates are about to do to the group's sessions. */
export function impactTexts(preview: ScheduleChangePreview) {
  // A deletion takes over the summary: with 3 to delete and 5 to generate, only the 3 are named.
  // Otherwise the generated count is shown, even when it is 0.
  const deletion = counted('admin.scheduleEdit.impactDelete', preview.will_delete);
  return {
    summary:
      deletion ?? t('admin.scheduleEdit.impactGenerate', { count: preview.will_generate ?? 0 }),
    kept: counted('admin.scheduleEdit.impactKept', preview.kept_with_attendance),
    safeNote: deletion && t('admin.scheduleEdit.deletedSafeNote'),
  };
}

/** What a save has done to them. */
export function saveResultMessage(result: ScheduleUpdateResult | null): string {
  const range = result?.sessions_reconciled;
  const beforeStart = result?.sessions_start_reconciled?.deleted;
  const {
    sessions_retimed,
    sessions_recurrence_purged,
    dates_removed,
    sessions_removed_with_dates,
  } = result ?? {};
  // Generated sessions, kept sessions and removed dates are left out, since none of them means
  // that an existing session was deleted or changed.
  const reassures = [
    range?.deleted,
    beforeStart,
    sessions_retimed,
    sessions_recurrence_purged,
    sessions_removed_with_dates,
  ].some(Boolean);

  const message = joinFilled('. ', [
    counted('admin.scheduleEdit.generatedCount', range?.generated),
    counted('admin.scheduleEdit.deletedCount', range?.deleted),
    counted('admin.scheduleEdit.keptCount', range?.kept_with_attendance),
    counted('admin.scheduleEdit.startMovedCount', beforeStart),
    counted('admin.scheduleEdit.retimedCount', sessions_retimed),
    counted('admin.scheduleEdit.recurrencePurgedCount', sessions_recurrence_purged),
    counted('admin.scheduleEdit.datesRemovedCount', dates_removed),
    counted('admin.scheduleEdit.sessionsRemovedWithDatesCount', sessions_removed_with_dates),
    reassures && t('admin.scheduleEdit.deletedSafeNote'),
  ]);
  // Reached with an empty message when the result is null or has no count above 0.
  return message || t('admin.scheduleEdit.updated');
}

export function deactivationQuestion(preview: ScheduleChangePreview | null): string {
  const question = counted('admin.scheduleEdit.deactivateConfirmCount', preview?.will_delete);
  // A failed preview, a missing count and a 0 all lead here, and then the kept sessions go
  // unmentioned too.
  if (!question) return t('admin.scheduleEdit.deactivateConfirm');
  const kept = counted('admin.scheduleEdit.keptCount', preview?.kept_with_attendance);
  return kept ? `${question} ${kept}.` : question;
}
