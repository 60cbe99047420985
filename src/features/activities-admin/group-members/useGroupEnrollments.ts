import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminSchedulesApi, queryKeys } from '@/api-client';
import { adminPlayersSearchQuery } from '@/queries/adminPeople';
import { activitySchedulesQuery, scheduleEnrollmentsQuery } from '@/queries/schedules';
import { useAlertingMutation, useDebouncedValue } from '@/ui';

import { useRemoval } from './useRemoval';

const TYPING_PAUSE_MS = 300;

type Move = { enrollmentId: number; destinationId: number };

export type GroupEnrollments = ReturnType<typeof useGroupEnrollments>;

/** A group's list of players, and its record, which counts them. */
function rosterKeys(scheduleId: number) {
  return [queryKeys.admin.scheduleEnrollments(scheduleId), queryKeys.admin.schedule(scheduleId)];
}

export function useGroupEnrollments(activityId: number, scheduleId: number, showHistory: boolean) {
  const [showAdd, setShowAdd] = useState(false);
  const [playerSearch, setPlayerSearch] = useState('');
  const [pendingPlayerId, setPendingPlayerId] = useState<number | null>(null);
  const [movent, setMovent] = useState<number | null>(null);

  const settledSearch = useDebouncedValue(playerSearch.trim(), TYPING_PAUSE_MS);
  const found = useQuery({ ...adminPlayersSearchQuery(settledSearch), enabled: showAdd });
  const { data: enrollments = [] } = useQuery(scheduleEnrollmentsQuery(scheduleId, showHistory));
  const { data: groups = [] } = useQuery(activitySchedulesQuery(activityId));
  const invalidates = [...rosterKeys(scheduleId), queryKeys.admin.schedules(activityId)];

  const enrollment = useAlertingMutation({
    mutationFn: (player_id: number) => adminSchedulesApi.addEnrollment(scheduleId, { player_id }),
    invalidates,
    errorAlert: { fallback: 'admin.scheduleEdit.enrollError' },
    onSuccess() {
      setPendingPlayerId(null);
      setPlayerSearch('');
      setShowAdd(false);
    },
  });

  const move = useAlertingMutation({
    mutationFn: ({ enrollmentId, destinationId }: Move) =>
      adminSchedulesApi.moveEnrollment(enrollmentId, destinationId),
    invalidates: (_, { destinationId }) => [...invalidates, ...rosterKeys(destinationId)],
    errorAlert: { bareText: false },
    onSuccess: () => setMovent(null),
  });

  const onRemove = useRemoval({
    request: adminSchedulesApi.removeEnrollment,
    invalidates,
    title: 'admin.scheduleEdit.removePlayerTitle',
    message: 'admin.scheduleEdit.removePlayerBody',
  });

  function onAdd() {
    if (pendingPlayerId !== null) enrollment.mutate(pendingPlayerId);
  }

  return {
    enrollments,
    showHistory,
    showAdd,
    setShowAdd,
    playerSearch,
    setPlayerSearch,
    playerResults: found.data ?? [],
    searching: found.isLoading,
    pendingPlayerId,
    setPendingPlayerId,
    onAdd,
    adding: enrollment.isPending,
    onRemove,
    destins: groups.filter((group) => group.is_active !== false && group.id !== scheduleId),
    movent,
    setMovent,
    onMove: (enrollmentId: number, destinationId: number) =>
      move.mutate({ enrollmentId, destinationId }),
    moving: move.isPending,
  };
}
