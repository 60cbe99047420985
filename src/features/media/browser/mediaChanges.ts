import type { QueryKey } from '@tanstack/react-query';

import { errorPayload } from '@/api-client';
import { t } from '@/i18n';
import { useAlertingMutation } from '@/ui';

export function changeFailureAlert(error: Error) {
  const payload = errorPayload(error);
  return { message: (typeof payload === 'string' && payload) || t('common.errorGeneric') };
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

export function useRowDeletion(
  subject: string,
  remove: (id: number) => Promise<unknown>,
  listKey: QueryKey,
  countKeys: readonly QueryKey[],
) {
  return useAlertingMutation({
    mutationFn: remove,
    subject,
    rowOf: (id) => id,
    invalidates: [listKey, ...countKeys],
    errorAlert: changeFailureAlert,
  });
}
