import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { enrollmentApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { sendInOrder } from '@/lib/sendInOrder';
import { unenrollCheckQuery } from '@/queries/enrollments';
import { invalidateKeys } from '@/queries/invalidation';
import { useTextParam } from '@/shell/routeParams';
import { useAlertingMutation } from '@/ui';

import { confirmsName, scheduleIdsToLeave } from './unenrollRules';

export function useUnenrollment(playerId: number | null, onDone: () => void) {
  const queryClient = useQueryClient();
  const scheduleIds = scheduleIdsToLeave(useTextParam('ids'), useTextParam('scheduleId'));
  const name = useTextParam('name')?.trim() ?? '';
  const [typed, setTyped] = useState('');
  const hasTarget = playerId !== null && scheduleIds.length > 0;

  const check = useQuery({ ...unenrollCheckQuery(playerId ?? 0, scheduleIds), enabled: hasTarget });

  // A week may fail midway. The next try goes on from there.
  const alreadyLeft = useRef(new Set<number>());
  const removal = useAlertingMutation({
    mutationFn: (childId: number) =>
      sendInOrder(
        scheduleIds.filter((id) => !alreadyLeft.current.has(id)),
        (scheduleId) => enrollmentApi.unenroll(scheduleId, childId),
        (left) => {
          for (const id of left) alreadyLeft.current.add(id);
          invalidateKeys(queryClient, [
            queryKeys.enrollments.eligible(childId),
            queryKeys.sessions.list(),
            queryKeys.players.record(childId),
          ]);
        },
      ),
    invalidates: (_, childId) => [queryKeys.enrollments.unenrollCheck(childId)],
    successAlert: {
      title: t('playerSessions.unenroll.doneTitle'),
      message: t('playerSessions.unenroll.doneBody', { name }),
    },
    errorAlert: { fallback: 'playerSessions.unenroll.error' },
    onSuccess: onDone,
  });

  const canConfirm = hasTarget && confirmsName(typed, name) && !removal.isSuccess;
  return {
    name,
    typed,
    setTyped,
    isChecking: check.isLoading,
    /** A check that failed blocks nothing: the server still decides on the removal itself. */
    block: check.data ?? null,
    canConfirm,
    isRemoving: removal.isPending,
    confirm() {
      if (canConfirm) removal.mutate(playerId);
    },
  };
}
