import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminCoinsApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { leagueWalletQuery } from '@/queries/coins';
import { hasLoadFailed } from '@/queries/loadState';
import { alertError, useAlertingMutation } from '@/ui';

import { parseLeagueAmount } from './leagueAmount';

export type LeagueWallet = ReturnType<typeof useLeagueWallet>;

export function useLeagueWallet() {
  const [page, setPage] = useState(0);
  const [amountText, setAmountText] = useState('');
  const [note, setNote] = useState('');
  const query = useQuery({ ...leagueWalletQuery(page), placeholderData: keepPreviousData });

  const adjustment = useAlertingMutation({
    mutationFn: adminCoinsApi.adjustLeague,
    invalidates: [queryKeys.coins.league()],
    successAlert: ({ data }) => ({
      title: t('coins.admin.leagueTitle'),
      message: t('coins.admin.leagueDone', { balance: data?.data?.balance_after ?? 0 }),
    }),
    errorAlert: { serverMessage: false },
    onSuccess() {
      setAmountText('');
      setNote('');
      setPage(0);
    },
  });

  function adjust() {
    const amount = parseLeagueAmount(amountText);
    if (amount === null) alertError(t('coins.admin.needAmount'));
    else adjustment.mutate({ amount, observations: note.trim() || undefined });
  }

  return {
    wallet: query.data,
    hasFailed: hasLoadFailed(query),
    page,
    setPage,
    amountText,
    setAmountText,
    note,
    setNote,
    isAdjusting: adjustment.isPending,
    adjust,
  };
}
