/*
 * Gives the coin reasons screen its list, form, saving and deletion, all through useAdminCrud with
 * the conversions from the reason rules plugged in. Deletion alone is wrapped, so that a reason
 * already in use brings up an explanation instead of a request.
 */
import { adminCoinsApi, type CoinReason, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { crossAlert, useAdminCrud } from '@/ui';

import {
  BLANK_REASON,
  reasonFormToPayload,
  reasonItemToForm,
  reasonSaveErrorKey,
} from './reasonRules';

export type CoinReasons = ReturnType<typeof useCoinReasons>;

export function useCoinReasons() {
  const title = t('coins.admin.reasonsTitle');

  const crud = useAdminCrud({
    queryKey: queryKeys.coins.reasonsAdmin(),
    api: {
      list: adminCoinsApi.reasonsAll,
      create: adminCoinsApi.createReason,
      update: adminCoinsApi.updateReason,
      delete: adminCoinsApi.deleteReason,
    },
    deletion: {
      invalidates: [queryKeys.coins.reasonsAdmin(), queryKeys.coins.reasons()],
      successAlert: { title, message: t('coins.admin.reasonDeleted') },
      errorAlert: { title, serverMessage: false },
    },
    formInitial: BLANK_REASON,
    itemToForm: reasonItemToForm,
    formToPayload: reasonFormToPayload,
    // Without an error the key is null and passes straight through, so no text is looked up.
    errorText(error) {
      const key = reasonSaveErrorKey(error);
      return key && t(key);
    },
  });

  /** Old movements are labelled by their reason, so one that has been used stays. */
  function remove({ id, usage_count }: CoinReason) {
    // A missing count is taken as never used.
    const count = usage_count ?? 0;
    if (count > 0) crossAlert(title, t('coins.admin.reasonUsed', { count }));
    else crud.remove(id);
  }

  // remove has to come after the spread, or the one from crud would replace it and skip the check
  // on use.
  return { ...crud, remove };
}
