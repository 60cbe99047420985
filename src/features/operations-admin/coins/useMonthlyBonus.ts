/*
 * Loads the month's roster, remembers who is ticked and grants them the bonus. The ticks are raw
 * state, and what the screen shows and sends is the part of them still due in the latest roster.
 * An accepted grant refreshes the roster and drops the paid ids from the ticks.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminCoinsApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { toggled } from '@/lib/collections';
import { isFirstLoad } from '@/lib/loadState';
import { monthlyBonusQuery } from '@/queries/coins';
import { useAlertingMutation } from '@/ui';

export type MonthlyBonus = ReturnType<typeof useMonthlyBonus>;

export function useMonthlyBonus() {
  const query = useQuery(monthlyBonusQuery());
  // Ids in the order of ticking. It may still hold somebody paid since, so use selection for
  // anything shown or sent.
  const [ticked, setTicked] = useState<number[]>([]);

  const roster = query.data?.data ?? [];
  const meta = query.data?.meta;
  // With 7 and 2 ticked and 7 paid since, dueIds lacks 7 and selection becomes [2].
  const dueIds = roster.filter(({ granted }) => !granted).map((entry) => entry.club_member_id);
  // A refresh can show that somebody else has just paid a ticked person.
  const selection = ticked.filter((id) => dueIds.includes(id));

  const grant = useAlertingMutation({
    // The period comes from the loaded roster, so the grant is for the month on screen.
    mutationFn: (memberIds: number[]) =>
      adminCoinsApi.grantMonthly(memberIds, meta?.period ?? undefined),
    subject: 'monthly bonus',
    invalidates: [queryKeys.coins.monthly()],
    successAlert: ({ data }) => ({
      title: t('coins.admin.monthlyTitle'),
      message: t('coins.admin.monthlyDone', { count: data?.data?.granted ?? 0 }),
    }),
    errorAlert: { serverMessage: false },
    // Removes just the ids that were sent, so a tick added while waiting stays.
    onSuccess: (_, paid) => setTicked((current) => current.filter((id) => !paid.includes(id))),
  });

  return {
    isFirstLoad: isFirstLoad(query),
    isLoading: query.isLoading,
    roster,
    nobodyPaidYet: Boolean(meta?.pending),
    anyoneDue: dueIds.length > 0,
    selection,
    toggle: (memberId: number) => setTicked((current) => toggled(current, memberId)),
    isGranting: grant.isBusy(),
    grant: () => grant.mutate(selection),
  };
}
