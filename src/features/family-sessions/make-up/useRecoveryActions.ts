import {
  fileForm,
  queryKeys,
  recoveryApi,
  type FileDescriptor,
  type RecoveryOption,
} from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { confirmaAccioDelicada, crossAlert, useAlertingMutation } from '@/ui';

import { pickJustification, type JustificationSource } from './pickJustification';

/** The three steps that a family can take on its request. Each waits for the one before to show. */
export function useRecoveryActions(requestId: number) {
  const requestKeys = [queryKeys.recovery.detail(requestId), queryKeys.recovery.list()];
  const step = {
    subject: 'recovery-request',
    rowOf: () => requestId,
    invalidates: requestKeys,
  };

  const selection = useAlertingMutation({
    ...step,
    mutationFn: (optionId: number) => recoveryApi.selectOption(requestId, optionId),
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
  });

  const resubmission = useAlertingMutation({
    ...step,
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

    choose: (option: RecoveryOption) => confirmChoice(option, () => selection.mutate(option.id)),
    cancel: () => confirmCancellation(() => cancellation.mutate()),
    async resubmit(source: JustificationSource) {
      const document = await pickJustification(source);
      if (document) resubmission.mutate(document);
    },
  };
}

function confirmChoice({ session }: RecoveryOption, onConfirm: () => void): void {
  const question = t('recovery.detail.confirmBody', {
    date: formatDayDate(session?.session_date),
    location: session?.location_name ?? '—',
  });
  crossAlert(t('recovery.detail.confirmTitle'), question, [
    { text: t('common.cancel'), style: 'cancel' },
    { text: t('recovery.detail.yesChoose'), onPress: onConfirm },
  ]);
}

function confirmCancellation(onConfirm: () => void): void {
  confirmaAccioDelicada({
    titol: t('recovery.detail.cancelConfirmTitle'),
    cos: t('recovery.detail.cancelConfirmBody'),
    cancellar: t('common.no'),
    confirmar: t('recovery.detail.yesCancel'),
    onConfirmar: onConfirm,
  });
}
