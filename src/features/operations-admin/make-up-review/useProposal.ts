import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { recoveryApi } from '@/api-client';
import { useChosenDays } from '@/features/coaching';
import { invalidaRecuperacions } from '@/features/family-sessions';
import { t } from '@/i18n';
import { recoveryCandidatesQuery } from '@/queries/recoveries';
import { useAlertingMutation } from '@/ui';

export type Proposal = ReturnType<typeof useProposal>;

/** Looking for sessions that could stand in for the lost one, and offering some to the family. */
export function useProposal(requestId: number) {
  const queryClient = useQueryClient();
  const [isChoosing, setChoosing] = useState(false);
  const candidates = useQuery({ ...recoveryCandidatesQuery(requestId), enabled: isChoosing });
  const days = useChosenDays(candidates.data);

  const proposal = useAlertingMutation({
    mutationFn: (sessionIds: number[]) => recoveryApi.proposeOptions(requestId, sessionIds),
    successAlert: {
      title: t('admin.common.sent'),
      message: t('admin.recoveryDetail.optionsProposedBody'),
    },
    onSuccess() {
      invalidaRecuperacions(queryClient, requestId);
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
    isSending: proposal.isPending,
  };
}
