import { useQuery } from '@tanstack/react-query';

import { adminCoinsApi, errorStatus, type PlayerCoinsBody, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { coinReasonsQuery } from '@/queries/coins';
import { recordOf } from '@/queries/payload';
import { useAlertingMutation, useEditSheet } from '@/ui';

import { appliedMessage, BLANK_COIN_DRAFT, coinsBody, withReason } from './coinRules';

export function useGiveCoins(playerId: number, firstName: string) {
  const sheet = useEditSheet(BLANK_COIN_DRAFT);
  const { data: reasons = [] } = useQuery({ ...coinReasonsQuery(), enabled: sheet.isSheetOpen });
  const body = coinsBody(sheet.form);

  const move = useAlertingMutation({
    mutationFn: (sent: PlayerCoinsBody) => recordOf(adminCoinsApi.addToPlayer(playerId, sent)),
    invalidates: [queryKeys.coins.player(playerId)],
    successAlert: (result, { amount }) => ({
      title: t('coins.admin.doneTitle'),
      message: appliedMessage(amount, result, firstName),
    }),
    errorAlert: (error) => ({
      fallback: errorStatus(error) === 422 ? 'coins.admin.needAmount' : 'common.errorGeneric',
    }),
    onSuccess: sheet.closeSheet,
  });

  function chooseReason(reasonId: number) {
    const reason = reasons.find(({ id }) => id === reasonId);
    if (reason) sheet.setForm((draft) => withReason(draft, reason));
  }

  return {
    sheet,
    reasons,
    chooseReason,
    canSave: body !== null,
    isSaving: move.isPending,
    save: () => body && move.mutate(body),
  };
}
