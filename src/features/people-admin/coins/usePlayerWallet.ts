import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminCoinsApi, type CoinMovement, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { playerWalletQuery } from '@/queries/coins';
import { useAlertingMutation, useEditSheet } from '@/ui';

export function usePlayerWallet(playerId: number) {
  const [page, setPage] = useState(0);
  const { data: wallet } = useQuery({
    ...playerWalletQuery(playerId, page),
    placeholderData: keepPreviousData,
  });
  const noteSheet = useEditSheet<CoinMovement, string>('');

  const editNote = useAlertingMutation({
    mutationFn: ({ id }: CoinMovement) =>
      adminCoinsApi.editObservations(id, noteSheet.form.trim() || null),
    invalidates: [queryKeys.coins.player(playerId)],
    successAlert: {
      title: t('coins.admin.editObservations'),
      message: t('coins.admin.observationsSaved'),
    },
    errorAlert: { serverMessage: false },
    onSuccess: noteSheet.closeSheet,
  });

  return {
    wallet,
    page,
    setPage,
    noteSheet,
    isSavingNote: editNote.isPending,
    saveNote: () => noteSheet.editingItem && editNote.mutate(noteSheet.editingItem),
  };
}
