/*
 * Holds the draft of a manual coin movement for one player and saves it. The same coinsBody
 * decides whether saving is possible, builds the request and tells the success message how much
 * was asked for, so the three cannot disagree. Choosing a reason rewrites the draft through
 * withReason.
 */
import { useQuery } from '@tanstack/react-query';

import { adminCoinsApi, type CoinMovementResult, errorStatus, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { coinReasonsQuery } from '@/queries/coins';
import { recordOf } from '@/queries/payload';
import { useSheetForm } from '@/ui';

import {
  appliedMessage,
  BLANK_COIN_DRAFT,
  type CoinDraft,
  coinsBody,
  withReason,
} from './coinRules';

export function useGiveCoins(playerId: number, firstName: string) {
  const move = useSheetForm<CoinDraft, number, CoinMovementResult | null>({
    blank: BLANK_COIN_DRAFT,
    async mutationFn({ form }) {
      // Without a valid amount the body is null and no request is made.
      const body = coinsBody(form);
      return body && recordOf(adminCoinsApi.addToPlayer(playerId, body));
    },
    subject: 'player coins',
    invalidates: [queryKeys.coins.player(playerId)],
    // The requested amount is compared with the applied one, since the server may take less than
    // was asked.
    successAlert: (result, { form }) => ({
      title: t('coins.admin.doneTitle'),
      message: appliedMessage(coinsBody(form)?.amount ?? 0, result, firstName),
    }),
    errorAlert: (error) => ({
      byStatus: PERHAPS_DONE,
      fallback: errorStatus(error) === 422 ? 'coins.admin.needAmount' : 'common.errorGeneric',
    }),
  });
  const { data: reasons = [] } = useQuery({ ...coinReasonsQuery(), enabled: move.isOpen });

  function chooseReason(reasonId: number) {
    // An id that is not among the loaded reasons leaves the draft as it is.
    const reason = reasons.find(({ id }) => id === reasonId);
    if (reason) move.setForm((draft) => withReason(draft, reason));
  }

  return {
    sheet: move.sheet,
    form: move.form,
    change: move.change,
    open: () => move.openFor(playerId),
    reasons,
    chooseReason,
    canSave: coinsBody(move.form) !== null,
  };
}
