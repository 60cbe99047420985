/*
 * Gives the request detail its three writes, choosing an option, cancelling and sending another
 * document, along with their pending flags. They share one subject and one row, the request id,
 * and each marks the request's detail and the list as stale. Resubmitting goes through the picker
 * first; the other two ask for confirmation.
 */
import {
  fileForm,
  queryKeys,
  recoveryApi,
  type FileDescriptor,
  type RecoveryOption,
} from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { useAlertingMutation } from '@/ui';

import { pickJustification, type JustificationSource } from './pickJustification';

/** The three steps that a family can take on its request. Each waits for the one before to show. */
export function useRecoveryActions(requestId: number) {
  const requestKeys = [queryKeys.recovery.detail(requestId), queryKeys.recovery.list()];
  const step = {
    subject: 'recovery-request',
    rowOf: () => requestId,
    invalidates: requestKeys,
  };

  // The invalidates below replaces the one spread from step, so it has to repeat the request keys
  // before it adds the session list.
  const selection = useAlertingMutation({
    ...step,
    mutationFn: (option: RecoveryOption) => recoveryApi.selectOption(requestId, option.id),
    // A function, because the question names the date and place of the option being chosen.
    asks: ({ session }) => ({
      title: t('recovery.detail.confirmTitle'),
      message: t('recovery.detail.confirmBody', {
        date: formatDayDate(session?.session_date),
        location: session?.location_name ?? '—',
      }),
      confirmText: t('recovery.detail.yesChoose'),
    }),
    invalidates: [...requestKeys, queryKeys.sessions.list()],
    successAlert: {
      title: t('recovery.detail.confirmedTitle'),
      message: t('recovery.detail.confirmedBody'),
    },
    errorAlert: { fallback: 'recovery.detail.selectError' },
  });

  const cancellation = useAlertingMutation({
    ...step,
    mutationFn: () => recoveryApi.cancel(requestId),
    asks: {
      title: t('recovery.detail.cancelConfirmTitle'),
      message: t('recovery.detail.cancelConfirmBody'),
      cancelText: t('common.no'),
      confirmText: t('recovery.detail.yesCancel'),
      destructive: true,
    },
  });

  const resubmission = useAlertingMutation({
    ...step,
    // The form is built inside the mutation, so a failure to prepare the file rejects it just as a
    // failed send does.
    mutationFn: async (document: FileDescriptor) =>
      recoveryApi.resubmitDocument(requestId, await fileForm('document', document)),
    successAlert: {
      title: t('recovery.detail.resubmitDoneTitle'),
      message: t('recovery.detail.resubmitDoneBody'),
    },
  });

  return {
    isBusy: selection.isBusy(requestId),
    cancelling: cancellation.isPendingFor(requestId),
    resubmitting: resubmission.isPendingFor(requestId),

    choose: selection.mutate,
    // Drops whatever a press handler passes, since this mutation takes no input.
    cancel: () => cancellation.mutate(),
    // Null means cancelled or already reported, so nothing is sent.
    async resubmit(source: JustificationSource) {
      const document = await pickJustification(source);
      if (document) resubmission.mutate(document);
    },
  };
}
