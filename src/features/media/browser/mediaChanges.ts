import type { QueryKey } from '@tanstack/react-query';

import { errorPayload } from '@/api-client';
import { t } from '@/i18n';
import { type ErrorAlert, useAlertingMutation } from '@/ui';

export function changeFailureAlert(error: Error): ErrorAlert {
  const payload = errorPayload(error);
  const reason = typeof payload === 'string' && payload;
  return { serverMessage: false, fallbackText: reason || t('common.errorGeneric') };
}

/** For a control of the rows that only sets a value: a correction never waits for the reload. */
export function useRowSetting<Value>(
  subject: string,
  listKey: QueryKey,
  send: (id: number, value: Value) => Promise<unknown>,
) {
  const { mutate } = useAlertingMutation({
    mutationFn: ({ id, value }: { id: number; value: Value }) => send(id, value),
    subject,
    rowOf: ({ id }) => id,
    busy: 'never',
    invalidates: [listKey],
    errorAlert: changeFailureAlert,
  });
  return (id: number, value: Value) => mutate({ id, value });
}
