/*
 * Runs the league wallet: the pages of its movements and the form that adjusts its balance. A
 * press reads the typed amount and either alerts or sends it. Once accepted, the league's queries
 * are invalidated, the list returns to its first page and the form is cleared.
 */
import { adminCoinsApi, queryKeys } from '@/api-client';
import { useWalletPages } from '@/features/people-admin';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { leagueWalletQuery } from '@/queries/coins';
import { alertError, useAlertingMutation, useFormState } from '@/ui';

import { parseLeagueAmount } from './leagueAmount';

export type LeagueWallet = ReturnType<typeof useLeagueWallet>;

const BLANK_ADJUSTMENT = { amountText: '', note: '' };

export function useLeagueWallet() {
  const pages = useWalletPages(leagueWalletQuery);
  const [form, change, setForm] = useFormState(BLANK_ADJUSTMENT);

  const adjustment = useAlertingMutation({
    // typed is the form object as it was when sent, carried along for the comparison in onSuccess.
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
      // Compared by identity: if the form was changed while the answer was pending, current is
      // another object and the new text is kept.
      setForm((current) => (current === typed ? BLANK_ADJUSTMENT : current));
      // Pages count from 0.
      pages.setPage(0);
    },
  });

  function adjust() {
    // ' +50 ' gives 50, while "12,5", "0" and an empty field give null and so the alert.
    const amount = parseLeagueAmount(form.amountText);
    if (amount === null) alertError(t('coins.admin.needAmount'));
    else adjustment.mutate({ amount, typed: form });
  }

  return {
    pages,
    form,
    change,
    isAdjusting: adjustment.isBusy(),
    adjust,
  };
}
