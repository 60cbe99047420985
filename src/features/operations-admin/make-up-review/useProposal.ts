/*
 * Holds the choosing step for one request. `findCandidates` opens it, which lets the candidates
 * query run. The chosen days live in `useChosenDays`, and `send` proposes their ids.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { recoveryApi } from '@/api-client';
import { useChosenDays } from '@/features/coaching';
import { t } from '@/i18n';
import { recoveryCandidatesQuery } from '@/queries/recoveries';
import { useAlertingMutation } from '@/ui';

import { useRequestWrite } from './useRequestWrite';

export type Proposal = ReturnType<typeof useProposal>;

/** Looking for sessions that could stand in for the lost one, and offering some to the family. */
export function useProposal(requestId: number) {
  const [isChoosing, setChoosing] = useState(false);
  // Nothing is fetched until the administrator asks for candidates.
  const candidates = useQuery({ ...recoveryCandidatesQuery(requestId), enabled: isChoosing });
  const days = useChosenDays(candidates.data);

  const proposal = useAlertingMutation({
    mutationFn: (sessionIds: number[]) => recoveryApi.proposeOptions(requestId, sessionIds),
    ...useRequestWrite(requestId),
    successAlert: {
      title: t('admin.common.sent'),
      message: t('admin.recoveryDetail.optionsProposedBody'),
    },
    // An accepted proposal empties the choice and ends choosing. After a refusal neither happens,
    // so the picked days stay for another try.
    onSuccess() {
      days.clear();
      setChoosing(false);
    },
  });

  return {
    isChoosing,
    findCandidates: () => setChoosing(true),
    candidates: candidates.data ?? [],
    days,
    send: () => proposal.mutate(days.ids),
    isBusy: proposal.isBusy(requestId),
  };
}
