import { type QueryKey, useMutation, useQueryClient } from '@tanstack/react-query';

import { errorPayload } from '@/api-client';
import { t } from '@/i18n';
import { invalidateKeys } from '@/queries/invalidation';
import { alertError, useAlertingMutation } from '@/ui';

/** A change carries what it makes stale: the user may be elsewhere when the answer comes. */
type Change = { send: () => Promise<unknown>; stale: readonly QueryKey[] };

export function changeFailureAlert(error: Error) {
  const payload = errorPayload(error);
  return { message: (typeof payload === 'string' && payload) || t('common.errorGeneric') };
}

/** For a sheet's button, which waits for its answer. */
export function useSheetChange(closeSheet: () => void) {
  return useAlertingMutation({
    mutationFn: ({ send }: Change) => send(),
    invalidates: (_, { stale }) => stale,
    errorAlert: changeFailureAlert,
    onSuccess: closeSheet,
  });
}

/** For the controls of the rows, which do not wait for one another: every tap is sent. */
export function useRowChange(listKey: QueryKey) {
  const queryClient = useQueryClient();
  const { mutate } = useMutation({
    mutationFn: ({ send }: Change) => send(),
    onSuccess(_, { stale }) {
      invalidateKeys(queryClient, stale);
    },
    onError: (error) => alertError(changeFailureAlert(error).message),
  });
  return (send: Change['send'], alsoStale: Change['stale'] = []) =>
    mutate({ send, stale: [listKey, ...alsoStale] });
}
