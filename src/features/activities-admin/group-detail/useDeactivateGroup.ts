import { adminSchedulesApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { confirmaAccioDelicada, useAlertingMutation, useSingleFlightMutation } from '@/ui';

import { previewOf } from './previewOf';
import { deactivationQuestion } from './sessionImpact';

export function useDeactivateGroup(activityId: number, scheduleId: number, onDone: () => void) {
  const deactivation = useAlertingMutation<unknown, { droppedSessions: number }>({
    mutationFn: () => adminSchedulesApi.delete(activityId, scheduleId),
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
  });

  const question = useSingleFlightMutation({
    mutationFn: () => previewOf(adminSchedulesApi.deactivatePreview(activityId, scheduleId)),
    onSuccess: (preview) =>
      confirmaAccioDelicada({
        titol: t('admin.scheduleEdit.confirmTitle'),
        cos: deactivationQuestion(preview),
        confirmar: t('admin.scheduleEdit.deactivateAction'),
        // Tied to the call, so that a slow answer cannot close a screen opened since.
        onConfirmar: () =>
          deactivation.mutate(
            { droppedSessions: preview?.will_delete ?? 0 },
            { onSuccess: onDone },
          ),
      }),
  });

  return { askToDeactivate: () => question.mutate(), isDeactivating: deactivation.isPending };
}
