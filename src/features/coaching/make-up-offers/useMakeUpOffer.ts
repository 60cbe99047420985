import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { queryKeys, recoveryApi } from '@/api-client';
import { invalidaRecuperacions } from '@/features/family-sessions';
import { t } from '@/i18n';
import { toggled } from '@/lib/collections';
import { recordOf } from '@/queries/payload';
import { cancelledSessionCandidatesQuery } from '@/queries/recoveries';
import { useAlertingMutation } from '@/ui';

import { inTimeOrder, sentReport } from './offerRules';
import { useChosenDays } from './useChosenDays';

export type MakeUpOffer = ReturnType<typeof useMakeUpOffer>;

/** The offer being put together: first the children, then the days. */
export function useMakeUpOffer(sessionId: number, sendable: number[]) {
  const queryClient = useQueryClient();
  // Until a child is ticked or unticked, all those who can be sent an offer are.
  const [override, setOverride] = useState<number[] | null>(null);
  const [pickingDays, setPickingDays] = useState(false);
  const candidates = useQuery({
    ...cancelledSessionCandidatesQuery(sessionId),
    select: inTimeOrder,
    enabled: pickingDays,
  });
  const days = useChosenDays(candidates.data);
  // A child whom a reload takes out of the offer has no box left to untick.
  const selection = override?.filter((id) => sendable.includes(id)) ?? sendable;

  function closeDays() {
    setPickingDays(false);
    days.clear();
  }

  const sending = useAlertingMutation({
    mutationFn: () => recordOf(recoveryApi.openCancelledSession(sessionId, selection, days.ids)),
    subject: 'make-up offer',
    rowOf: () => sessionId,
    invalidates: [queryKeys.admin.cancelledSessionRecovery(sessionId)],
    successAlert: (result) => ({
      title: t('admin.cancelledRecovery.sentTitle'),
      message: sentReport(result),
    }),
    errorAlert: { bareText: false },
    onAccepted: () => invalidaRecuperacions(queryClient),
    onSuccess() {
      closeDays();
      setOverride(null);
    },
  });

  return {
    selection,
    toggleChild: (playerId: number) => setOverride(toggled(selection, playerId)),
    pickingDays,
    openDays: () => setPickingDays(true),
    closeDays,
    candidates,
    days,
    canSend: selection.length > 0 && days.ids.length > 0,
    send: () => sending.mutate(),
    isBusy: sending.isBusy(sessionId),
  };
}
