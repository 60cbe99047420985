/*
 * Holds the state of the unenrolment form: what the link asks to leave, the name typed so far, the
 * server's check and the removal. The link's groups feed both the check and the removal, which
 * opens once the typed name matches. Groups already left are remembered between tries, and
 * `onDone` runs after a removal that succeeds.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { enrollmentApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { isFirstLoad } from '@/lib/loadState';
import { sendInOrder } from '@/lib/sendInOrder';
import { unenrollCheckQuery } from '@/queries/enrollments';
import { useIdParam, useTextParam } from '@/shell/routeParams';
import { useAlertingMutation } from '@/ui';

import { GROUP_PLACE, placeOf } from '../available/groupPlace';
import { confirmsName, scheduleIdsToLeave } from './unenrollRules';

/** What the link asks to leave. */
function useLinkedGroups() {
  const scheduleId = useIdParam('scheduleId');
  // The fallback to the link's own group needs undefined; null would be split as a list.
  const ids = useTextParam('ids') ?? undefined;
  const name = useTextParam('name')?.trim() ?? '';

  return { scheduleIds: scheduleIdsToLeave(ids, scheduleId), name };
}

function keysShowingGroups(childId: number) {
  return [
    queryKeys.enrollments.eligible(childId),
    queryKeys.sessions.list(),
    queryKeys.players.record(childId),
  ];
}

export function useUnenrollment(playerId: number | null, onDone: () => void) {
  const { scheduleIds, name } = useLinkedGroups();
  const [typed, setTyped] = useState('');
  const hasTarget = playerId !== null && scheduleIds.length > 0;

  // The 0 only fills the query while it is disabled for want of a child.
  const check = useQuery({ ...unenrollCheckQuery(playerId ?? 0, scheduleIds), enabled: hasTarget });

  const place = placeOf(playerId, useIdParam('scheduleId'));
  // A week may fail midway. The next try goes on from there.
  const alreadyLeft = useRef(new Set<number>());
  const removal = useAlertingMutation({
    // The ids left are noted through the callback, so with 1, 2, 3 and a failure on 2, the next
    // try sends 2 and 3.
    mutationFn: (childId: number) =>
      sendInOrder(
        scheduleIds.filter((id) => !alreadyLeft.current.has(id)),
        (scheduleId) => enrollmentApi.unenroll(scheduleId, childId),
        (left) => left.forEach((id) => alreadyLeft.current.add(id)),
      ),
    subject: GROUP_PLACE,
    rowOf: () => place,
    invalidates: (_, childId) => [
      ...keysShowingGroups(childId),
      queryKeys.enrollments.unenrollCheck(childId),
    ],
    // The check is left out here, so a failure does not make it load again under the open form.
    invalidatesOnFailure: (_, childId) => keysShowingGroups(childId),
    successAlert: {
      title: t('playerSessions.unenroll.doneTitle'),
      message: t('playerSessions.unenroll.doneBody', { name }),
    },
    errorAlert: { fallback: 'playerSessions.unenroll.error' },
    onSuccess: onDone,
  });

  // Success closes the form to a second press, which would have no group left to send.
  const canConfirm = hasTarget && confirmsName(typed, name) && !removal.isSuccess;
  return {
    name,
    typed,
    setTyped,
    isChecking: isFirstLoad(check),
    /** A check that failed blocks nothing: the server still decides on the removal itself. */
    block: check.data ?? null,
    canConfirm,
    isRemoving: removal.isBusy(place),
    confirm() {
      if (canConfirm) removal.mutate(playerId);
    },
  };
}
