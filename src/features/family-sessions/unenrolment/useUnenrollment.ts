import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';

import { enrollmentApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { sendInOrder } from '@/lib/sendInOrder';
import { unenrollCheckQuery } from '@/queries/enrollments';
import { invalidateKeys } from '@/queries/invalidation';
import { isFirstLoad } from '@/queries/loadState';
import { keepLinkForReturn } from '@/shell/routeHistory';
import { useIdParam, useTextParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { useAlertingMutation } from '@/ui';

import { confirmsName, scheduleIdsToLeave } from './unenrollRules';

/** What the link asks to leave. Back from the subscription opens the screen anew, by the same link. */
function useLinkedGroups(playerId: number | null) {
  const scheduleId = useIdParam('scheduleId');
  const ids = useTextParam('ids') ?? undefined;
  const name = useTextParam('name')?.trim() ?? '';

  useEffect(() => {
    if (playerId === null || scheduleId === null) return;
    keepLinkForReturn(routes.players.unenroll(playerId, scheduleId, { ids, name }));
  }, [playerId, scheduleId, ids, name]);

  return { scheduleIds: scheduleIdsToLeave(ids, scheduleId), name };
}

export function useUnenrollment(playerId: number | null, onDone: () => void) {
  const queryClient = useQueryClient();
  const { scheduleIds, name } = useLinkedGroups(playerId);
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
  });

  const canConfirm = hasTarget && confirmsName(typed, name) && !removal.isSuccess;
  return {
    name,
    typed,
    setTyped,
    isChecking: isFirstLoad(check),
    /** A check that failed blocks nothing: the server still decides on the removal itself. */
    block: check.data ?? null,
    canConfirm,
    isRemoving: removal.isPending,
    confirm() {
      // Given to the call, `onDone` is dropped if the family has left the screen meanwhile.
      if (canConfirm) removal.mutate(playerId, { onSuccess: onDone });
    },
  };
}
