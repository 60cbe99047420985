import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminCoinsApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { hasLoadFailed } from '@/lib/loadState';
import { leagueWalletQuery } from '@/queries/coins';
import { alertError, useAlertingMutation, useFormState } from '@/ui';

import { parseLeagueAmount } from './leagueAmount';

export type LeagueWallet = ReturnType<typeof useLeagueWallet>;

const BLANK_ADJUSTMENT = { amountText: '', note: '' };

export function useLeagueWallet() {
  const [page, setPage] = useState(0);
  const [form, change, setForm] = useFormState(BLANK_ADJUSTMENT);
  const query = useQuery({ ...leagueWalletQuery(page), placeholderData: keepPreviousData });

  const adjustment = useAlertingMutation({
    mutationFn: ({ amount, typed }: { amount: number; typed: typeof form }) =>
      adminCoinsApi.adjustLeague({ amount, observations: typed.note.trim() || undefined }),
    subject: 'league wallet',
    busy: 'untilAnswered',
    invalidates: [queryKeys.coins.league()],
    successAlert: ({ data }) => ({
      title: t('coins.admin.leagueTitle'),
      message: t('coins.admin.leagueDone', { balance: data?.data?.balance_after ?? 0 }),
    }),
    errorAlert: { byStatus: PERHAPS_DONE, serverMessage: false },
    onSuccess(_, { typed }) {
      setForm((current) => (current === typed ? BLANK_ADJUSTMENT : current));
      setPage(0);
    },
  });

  function adjust() {
    const amount = parseLeagueAmount(form.amountText);
    if (amount === null) alertError(t('coins.admin.needAmount'));
    else adjustment.mutate({ amount, typed: form });
  }

  return {
    wallet: query.data,
    hasFailed: hasLoadFailed(query),
    page,
    setPage,
    form,
    change,
    isAdjusting: adjustment.isBusy(),
    adjust,
  };
}
