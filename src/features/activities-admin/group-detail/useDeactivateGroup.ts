/*
 * Deactivates a group through two chained mutations. The first fetches a preview and hands it to
 * the second, which asks for confirmation and then sends the deletion. `previewOf` turns a failed
 * preview into null, so the question still comes, only without a count.
 */
import { adminSchedulesApi, queryKeys, type ScheduleChangePreview } from '@/api-client';
import { t } from '@/i18n';
import { useAlertingMutation } from '@/ui';

import { GROUP_DEACTIVATION } from '../group-form/groupWrites';
import { previewOf } from './previewOf';
import { deactivationQuestion } from './sessionImpact';

export function useDeactivateGroup(activityId: number, scheduleId: number, onDone: () => void) {
  // The preview travels as this mutation's variable: the request ignores it, but the question and
  // the success alert take their counts from it.
  const deactivation = useAlertingMutation<unknown, ScheduleChangePreview | null>({
    mutationFn: () => adminSchedulesApi.delete(activityId, scheduleId),
    asks: (preview) => ({
      title: t('admin.scheduleEdit.confirmTitle'),
      message: deactivationQuestion(preview),
      confirmText: t('admin.scheduleEdit.deactivateAction'),
      destructive: true,
    }),
    subject: GROUP_DEACTIVATION,
    // Must match the id given to `isBusy` below.
    rowOf: () => scheduleId,
    invalidates: [
      queryKeys.admin.schedules(activityId),
      queryKeys.admin.schedule(scheduleId),
      queryKeys.sessions.detail(),
    ],
    successAlert(_, preview) {
      // A null preview counts as 0, which gives `false` in place of an alert.
      const count = preview?.will_delete ?? 0;
      return (
        count > 0 && {
          title: t('admin.scheduleEdit.deactivatedTitle'),
          message: t('admin.scheduleEdit.deactivatedBody', { count }),
        }
      );
    },
    errorAlert: { fallback: 'admin.common.errorUnknown' },
    onSuccess: onDone,
  });

  const preview = useAlertingMutation({
    mutationFn: () => previewOf(adminSchedulesApi.deactivatePreview(activityId, scheduleId)),
    onSuccess: deactivation.mutate,
  });

  return {
    askToDeactivate: () => preview.mutate(),
    isDeactivating: deactivation.isBusy(scheduleId),
    /** From the first tap until the answer. */
    isUnderWay: preview.isPending || deactivation.isSending,
  };
}
