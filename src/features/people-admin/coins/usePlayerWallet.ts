import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminCoinsApi, type CoinMovement, queryKeys, unwrapList } from '@/api-client';
import { t } from '@/i18n';
import { playerWalletQuery } from '@/queries/coins';
import { useSheetForm } from '@/ui';

export function usePlayerWallet(playerId: number) {
  const [page, setPage] = useState(0);
  const wallet = useQuery({
    ...playerWalletQuery(playerId, page),
    placeholderData: keepPreviousData,
  });

  const noteEditor = useSheetForm({
    blank: { note: '' },
    edits: {
      source: wallet,
      find: (loaded, opened: CoinMovement) =>
        unwrapList(loaded.data?.movements).find(({ id }) => id === opened.id),
      toForm: ({ observations }) => ({ note: observations ?? '' }),
    },
    mutationFn: async ({ form, item }) =>
      item && adminCoinsApi.editObservations(item.id, form.note.trim() || null),
    subject: 'coin movement',
    invalidates: [queryKeys.coins.player(playerId)],
    successAlert: {
      title: t('coins.admin.editObservations'),
      message: t('coins.admin.observationsSaved'),
    },
    errorAlert: { serverMessage: false },
  });

  return { wallet: wallet.data, page, setPage, noteEditor };
}
