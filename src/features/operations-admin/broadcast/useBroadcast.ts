import { adminNotificationsApi } from '@/api-client';
import { t } from '@/i18n';
import { crossConfirm, useAlertingMutation, useFormState } from '@/ui';

import { BLANK_BROADCAST, broadcastBody } from './broadcastRules';

export function useBroadcast() {
  const [form, change] = useFormState(BLANK_BROADCAST);

  const sending = useAlertingMutation({
    mutationFn: adminNotificationsApi.send,
    errorAlert: { message: t('admin.notifications.sendError') },
    onSuccess: () => change({ title: '', message: '' }),
  });

  async function send() {
    const confirmed = await crossConfirm({
      title: t('admin.notifications.title'),
      message: t('admin.notifications.confirmSendAll'),
      confirmText: t('common.send'),
    });
    if (confirmed) sending.mutate(broadcastBody(form));
  }

  return { form, change, send, isSending: sending.isPending, result: sending.data?.data };
}
