/*
 * Holds the state behind changing a child's group. The route names the group to leave, the
 * player's record supplies the enrolment for it, and destinationsFor narrows the eligible groups
 * to the possible targets. Confirming sends the transfer after a question, then refreshes the
 * eligible groups, the player and the sessions.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { enrollmentApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { eligibleSchedulesQuery } from '@/queries/enrollments';
import { playerQuery } from '@/queries/players';
import { useIdParam, useTextParam } from '@/shell/routeParams';
import { useAlertingMutation } from '@/ui';

import { GROUP_PLACE, placeOf } from '../available/groupPlace';
import { destinationsFor } from './destinations';

type Move = { enrollmentId: number; destinationId: number };

export function useChangeGroup(playerId: number | null, onDone: () => void) {
  const scheduleId = useIdParam('scheduleId');
  const linkedActivityId = useIdParam('activityId');
  const name = useTextParam('name')?.trim() ?? '';
  const [chosenId, setChosenId] = useState<number | null>(null);

  // The 0 only fills the query keys while there is no player; enabled keeps both queries from
  // running then.
  const childId = playerId ?? 0;
  const enabled = playerId !== null && scheduleId !== null;
  const player = useQuery({ ...playerQuery(childId), enabled });
  const eligible = useQuery({ ...eligibleSchedulesQuery(childId), enabled });

  const enrollment = player.data?.enrollments?.find((row) => row.schedule_id === scheduleId);
  const enrollmentId = enrollment?.id;
  const destinations = enrollment
    ? destinationsFor(enrollment, eligible.data?.data ?? [], linkedActivityId)
    : [];
  // Looked up afresh on each render, so a chosen group that drops out of the destinations after a
  // reload can no longer be confirmed.
  const chosen = destinations.find((group) => group.id === chosenId);

  // Names the place being left, not the destination. rowOf and isBusy must use this same value, or
  // the button would not show its own transfer as running.
  const place = placeOf(playerId, scheduleId);
  const transfer = useAlertingMutation({
    mutationFn: (move: Move) => enrollmentApi.transfer(move.enrollmentId, move.destinationId),
    asks: {
      title: t('changeGroup.confirmTitle'),
      message: t('changeGroup.confirmBody', { name: chosen?.activity?.name ?? name }),
      confirmText: t('changeGroup.confirmCta'),
    },
    subject: GROUP_PLACE,
    rowOf: () => place,
    invalidates: [
      queryKeys.enrollments.eligible(childId),
      queryKeys.players.record(childId),
      queryKeys.sessions.list(),
    ],
    successAlert: { title: t('changeGroup.doneTitle'), message: t('changeGroup.doneBody') },
    errorAlert: { fallback: 'changeGroup.error' },
    onSuccess: onDone,
  });

  return {
    isLoading: player.isLoading || eligible.isLoading,
    currentName: name || enrollment?.activity_name || '—',
    hasEnrollment: Boolean(enrollmentId),
    destinations,
    chosenId,
    choose: setChosenId,
    canConfirm: Boolean(enrollmentId && chosen),
    isChanging: transfer.isBusy(place),
    confirmChange() {
      // Repeats the canConfirm condition, so a call without an enrolment or a valid choice does
      // nothing.
      if (enrollmentId && chosen) transfer.mutate({ enrollmentId, destinationId: chosen.id });
    },
  };
}
