import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminCoinsApi, type CoinMovement, queryKeys, unwrapList } from '@/api-client';
import { t } from '@/i18n';
import { hasLoadFailed } from '@/lib/loadState';
import { playerWalletQuery } from '@/queries/coins';
import { useSheetForm } from '@/ui';

export function usePlayerWallet(playerId: number) {
  const [page, setPage] = useState(0);
  // The balance and the way to the other pages do not depend on the page that is shown.
  const { data: wallet } = useQuery(playerWalletQuery(playerId, 0));
  const shown = useQuery({
    ...playerWalletQuery(playerId, page),
    placeholderData: keepPreviousData,
  });

  const noteEditor = useSheetForm({
    blank: { note: '' },
    edits: {
      source: shown,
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

  return {
    wallet,
    shownPage: hasLoadFailed(shown) ? undefined : shown.data,
    page,
    setPage,
    noteEditor,
  };
}
