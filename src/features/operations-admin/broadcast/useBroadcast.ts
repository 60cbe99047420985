/*
 * Holds the broadcast form and sends it after a confirmation. The form is handed to the mutation
 * as it was at the press, so that success can compare it with what has been typed since.
 */
import { adminNotificationsApi } from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { useAlertingMutation, useFormState } from '@/ui';

import { BLANK_BROADCAST, broadcastBody, sentLines } from './broadcastRules';

export function useBroadcast() {
  const [form, change, setForm] = useFormState(BLANK_BROADCAST);

  const sending = useAlertingMutation({
    mutationFn: (sent: typeof form) => adminNotificationsApi.send(broadcastBody(sent)),
    asks: {
      title: t('admin.notifications.title'),
      message: t('admin.notifications.confirmSendAll'),
      confirmText: t('common.send'),
    },
    subject: 'broadcast',
    // Reuses the lines of the on-screen notice, joined into one message.
    lateSuccessAlert: ({ data }) => ({
      title: t('admin.notifications.sent'),
      message: sentLines(data).join('\n'),
    }),
    errorAlert: {
      byStatus: PERHAPS_DONE,
      serverMessage: false,
      fallback: 'admin.notifications.sendError',
    },
    onSuccess: (_, sent) =>
      setForm((current) => {
        // A text edited during the sending is a new draft and is kept. Otherwise both texts are
        // emptied, while destination and email choice stay for the next one.
        const isEditedSince = current.title !== sent.title || current.message !== sent.message;
        return isEditedSince ? current : { ...current, title: '', message: '' };
      }),
  });

  return {
    form,
    change,
    send: () => sending.mutate(form),
    isSending: sending.isBusy(),
    result: sending.data?.data,
  };
}
