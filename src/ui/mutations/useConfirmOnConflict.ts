import { errorStatus } from '@/api-client';
import { t } from '@/i18n';
import { errorMessage } from '@/lib/errorMessage';

import { useAlertingMutation } from './useAlertingMutation';
import { type Alert, type AlertingMutationOptions, derive } from './writeOptions';

/**
 * A save that the server refuses with 409 when it would touch current enrolments. The user reads
 * its reason and may apply the change anyway, which sends the same body with `confirm` true.
 */
export function useConfirmOnConflict<Data, Body extends object>({
  errorAlert = {},
  ...options
}: AlertingMutationOptions<Data, Body>) {
  function conflictAlert(error: Error, body: Body): Alert {
    return {
      title: t('admin.common.confirmDangerTitle'),
      message: errorMessage(error, { fallback: 'admin.common.confirmDangerBody' }),
      buttons: [
        { text: t('common.cancel'), style: 'cancel' },
        {
          text: t('admin.common.confirmDangerCta'),
          style: 'destructive',
          onPress: () => mutation.mutate({ ...body, confirm: true }),
        },
      ],
    };
  }

  const mutation = useAlertingMutation<Data, Body>({
    ...options,
    errorAlert: (error, body) =>
      errorStatus(error) === 409 ? conflictAlert(error, body) : derive(errorAlert, error, body),
  });
  return mutation;
}
