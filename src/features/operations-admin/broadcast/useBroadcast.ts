import { useState } from 'react';

import { adminNotificationsApi } from '@/api-client';
import { t } from '@/i18n';
import { crossConfirm, useAlertingMutation } from '@/ui';

import { BLANK_BROADCAST, broadcastBody, type Broadcast } from './broadcastRules';

export function useBroadcast() {
  const [form, setForm] = useState(BLANK_BROADCAST);
  const change = (fields: Partial<Broadcast>) => setForm((current) => ({ ...current, ...fields }));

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
      cancelText: t('common.cancel'),
    });
    if (confirmed) sending.mutate(broadcastBody(form));
  }

  return { form, change, send, isSending: sending.isPending, result: sending.data?.data };
}
