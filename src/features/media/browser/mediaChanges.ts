import type { QueryKey } from '@tanstack/react-query';

import { errorPayload } from '@/api-client';
import { t } from '@/i18n';
import { type ErrorAlert, useAlertingMutation } from '@/ui';

export function changeFailureAlert(error: Error): ErrorAlert {
  const payload = errorPayload(error);
  const reason = typeof payload === 'string' && payload;
  return { serverMessage: false, fallbackText: reason || t('common.errorGeneric') };
}

/** For the controls of the rows that only set a value: every tap is sent. */
export function useRowSetting(subject: string, listKey: QueryKey) {
  const { mutate } = useAlertingMutation({
    mutationFn: ({ send }: { id: number; send: () => Promise<unknown> }) => send(),
    subject,
    rowOf: ({ id }) => id,
    busy: 'never',
    invalidates: [listKey],
    errorAlert: changeFailureAlert,
  });
  return (id: number, send: () => Promise<unknown>) => mutate({ id, send });
}
