import { useQuery, useQueryClient, type QueryKey } from '@tanstack/react-query';
import { useState } from 'react';

import { adminMarketApi, errorReason, leagueErrorText, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { invalidateKeys } from '@/queries/invalidation';
import { transferQuery } from '@/queries/leagueMarket';
import { hasLoadFailed, isFirstLoad } from '@/queries/loadState';
import { useAlertingMutation } from '@/ui';

import { FINAL_STATUSES, REASON_ALREADY_COMPLETED } from './transferRules';

const { league, coins } = queryKeys;

/** An approval changes squads, staff and teams, and moves coins. */
const MOVED_BY_APPROVAL = [
  league.teams(),
  league.assignments(),
  league.staff(),
  league.team(),
  coins.player(),
  coins.league(),
];

function transferKeys(transferId: number) {
  return [league.transfers(), league.transfer(transferId)];
}

export type TransferDecision = ReturnType<typeof useTransferDecision>;

/** The transfer whose sheet is open, with its approval and its rejection. */
export function useTransferDecision() {
  const queryClient = useQueryClient();
  const [openId, setOpenId] = useState<number | null>(null);
  const [reason, setReason] = useState('');
  const detail = useQuery({ ...transferQuery(openId ?? 0), enabled: openId !== null });
  const transfer = detail.data;

  function consequences(message: string, alsoInvalidate: readonly QueryKey[] = []) {
    return {
      invalidates: (_: unknown, id: number) => [...transferKeys(id), ...alsoInvalidate],
      successAlert: { title: t('league.market.title'), message },
      errorAlert: false as const,
      // A slow answer must not close the sheet of a transfer that was opened since.
      onSuccess: (_: unknown, id: number) => setOpenId((now) => (now === id ? null : now)),
      // Somebody else may have decided meanwhile.
      onError(_: Error, id: number) {
        invalidateKeys(queryClient, transferKeys(id));
      },
    };
  }

  const approval = useAlertingMutation({
    mutationFn: adminMarketApi.approve,
    ...consequences(t('league.market.approved'), MOVED_BY_APPROVAL),
  });

  const rejection = useAlertingMutation({
    mutationFn: (id: number) => adminMarketApi.reject(id, reason.trim() || undefined),
    ...consequences(t('league.market.rejected')),
  });

  const requests = [approval, rejection];
  const error = requests.find((one) => one.isError && one.variables === openId)?.error;
  const wasAlreadyDone = errorReason(error) === REASON_ALREADY_COMPLETED;

  return {
    openId,
    transfer,
    isLoading: isFirstLoad(detail),
    loadFailed: hasLoadFailed(detail),
    isUndecided: transfer != null && !FINAL_STATUSES.includes(transfer.status),
    reason,
    setReason,
    wasAlreadyDone,
    error: wasAlreadyDone ? null : leagueErrorText(error),
    open(transferId: number) {
      for (const request of requests) if (request.isError) request.reset();
      setReason('');
      setOpenId(transferId);
    },
    close: () => setOpenId(null),
    approve: () => openId !== null && approval.mutate(openId),
    isApproving: approval.isPending,
    reject: () => openId !== null && rejection.mutate(openId),
    isRejecting: rejection.isPending,
  };
}
