/*
 * Loads the transfer whose id is open and sends its approval or its rejection. Both mutations take
 * that id as their variable and share the options built by `consequences`: what to invalidate,
 * what to tell the user, and that success closes the sheet. The answer that a transfer was already
 * completed is kept apart from other errors, in the late alert as well as in the returned state.
 */
import { useQuery, type QueryKey } from '@tanstack/react-query';
import { useState } from 'react';

import { adminMarketApi, errorReason, leagueErrorText, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { transferQuery } from '@/queries/leagueMarket';
import { useAlertingMutation, useFreshRecord } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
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

/**
 * A rejection invalidates these two keys alone; an approval adds `MOVED_BY_APPROVAL`.
 */
function transferKeys(transferId: number) {
  return [league.transfers(), league.transfer(transferId)];
}

function isAlreadyDone(error: unknown) {
  return errorReason(error) === REASON_ALREADY_COMPLETED;
}

export type TransferDecision = ReturnType<typeof useTransferDecision>;

/** The transfer whose sheet is open, with its approval and its rejection. */
export function useTransferDecision() {
  const [openId, setOpenId] = useState<number | null>(null);
  const [reason, setReason] = useState('');
  // With nothing open, 0 only fills the place of the id while the options are built; `enabled`
  // keeps the query from running with it.
  const detail = useQuery({ ...transferQuery(openId ?? 0), enabled: openId !== null });
  // One tap moves the coins, so it waits for a price that is not known to be old.
  const { record, ...filling } = useFreshRecord(detail, { opening: openId });
  // Until `useFreshRecord` gives a record, `transfer` stays empty and `isUndecided` false, even if
  // the query already holds data.
  const transfer = record && detail.data;

  function consequences(message: string, alsoInvalidate: readonly QueryKey[] = []) {
    const title = t('league.market.title');
    return {
      subject: 'transfer decision',
      rowOf: (id: number) => id,
      opening: openId,
      invalidates: (_: unknown, id: number) => [...transferKeys(id), ...alsoInvalidate],
      successAlert: { title, message },
      errorAlert: false as const,
      // A transfer completed in the meantime gets its own text; other errors go through the common
      // league alert.
      lateErrorAlert: (error: Error) =>
        isAlreadyDone(error)
          ? { title, message: t('league.market.alreadyDone') }
          : leagueErrorAlert(title)(error),
      onSuccess: () => setOpenId(null),
    };
  }

  const approval = useAlertingMutation({
    mutationFn: adminMarketApi.approve,
    ...consequences(t('league.market.approved'), MOVED_BY_APPROVAL),
  });

  const rejection = useAlertingMutation({
    // A reason of spaces alone trims to an empty text and goes out as undefined, while " late "
    // goes out as "late".
    mutationFn: (id: number) => adminMarketApi.reject(id, reason.trim() || undefined),
    ...consequences(t('league.market.rejected')),
  });

  // The approval's error wins if both mutations hold one. For an already completed transfer the
  // flag speaks alone, and the returned `error` is null.
  const error = approval.error ?? rejection.error;
  const wasAlreadyDone = isAlreadyDone(error);

  return {
    openId,
    transfer,
    filling,
    isUndecided: transfer != null && !FINAL_STATUSES.includes(transfer.status),
    reason,
    setReason,
    wasAlreadyDone,
    error: wasAlreadyDone ? null : leagueErrorText(error),
    open(transferId: number) {
      // Closing leaves the reason in place, so without this the text typed for one transfer would
      // go out with the rejection of the next.
      setReason('');
      setOpenId(transferId);
    },
    close: () => setOpenId(null),
    approve: () => openId !== null && approval.mutate(openId),
    canApprove: !approval.isSending && !approval.isBusy(openId),
    isApproving: approval.isPendingFor(openId),
    reject: () => openId !== null && rejection.mutate(openId),
    canReject: !rejection.isSending && !rejection.isBusy(openId),
    isRejecting: rejection.isPendingFor(openId),
  };
}
