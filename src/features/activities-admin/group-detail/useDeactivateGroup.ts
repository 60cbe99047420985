import { adminSchedulesApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { confirmaAccioDelicada, useAlertingMutation } from '@/ui';

import { GROUP_DEACTIVATION } from '../group-form/groupWrites';
import { previewOf } from './previewOf';
import { deactivationQuestion } from './sessionImpact';

export function useDeactivateGroup(activityId: number, scheduleId: number, onDone: () => void) {
  const deactivation = useAlertingMutation<unknown, { droppedSessions: number }>({
    mutationFn: () => adminSchedulesApi.delete(activityId, scheduleId),
    subject: GROUP_DEACTIVATION,
    rowOf: () => scheduleId,
    invalidates: [
      queryKeys.admin.schedules(activityId),
      queryKeys.admin.schedule(scheduleId),
      queryKeys.sessions.detail(),
    ],
    successAlert: (_, { droppedSessions }) =>
      droppedSessions > 0 && {
        title: t('admin.scheduleEdit.deactivatedTitle'),
        message: t('admin.scheduleEdit.deactivatedBody', { count: droppedSessions }),
      },
    errorAlert: { fallback: 'admin.common.errorUnknown' },
    onSuccess: onDone,
  });

  const question = useAlertingMutation({
    mutationFn: () => previewOf(adminSchedulesApi.deactivatePreview(activityId, scheduleId)),
    onSuccess: (preview) =>
      confirmaAccioDelicada({
        titol: t('admin.scheduleEdit.confirmTitle'),
        cos: deactivationQuestion(preview),
        confirmar: t('admin.scheduleEdit.deactivateAction'),
        onConfirmar: () => deactivation.mutate({ droppedSessions: preview?.will_delete ?? 0 }),
      }),
  });

  return {
    askToDeactivate: () => question.mutate(),
    isDeactivating: deactivation.isBusy(scheduleId),
    /** From the first tap until the answer. */
    isUnderWay: question.isPending || deactivation.isSending,
  };
}
