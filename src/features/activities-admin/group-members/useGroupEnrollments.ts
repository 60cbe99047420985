/*
 * Keeps the state behind a group's player list: searches for players to enrol, enrols them, moves
 * them to another group of the activity, or ends their enrolment. The search text and the picked
 * player form one object, which each enrolment request carries so that its answer can tell whether
 * the user has gone on to somebody else. A separate id marks the enrolment being moved. The writes
 * share a list of query keys to refresh, and a move adds those of the destination.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminSchedulesApi, queryKeys } from '@/api-client';
import { adminPlayersSearchQuery } from '@/queries/adminPeople';
import { activitySchedulesQuery, scheduleEnrollmentsQuery } from '@/queries/schedules';
import { useAlertingMutation, useDebouncedValue, useFormState } from '@/ui';

import { useRemoval } from './useRemoval';

const TYPING_PAUSE_MS = 300;

/** An enrolment is either moved or ended, never both. */
const ENROLLMENT = 'group enrolment';

type Choice = { search: string; playerId: number | null };

/**
 * One shared object to start from and to reset to. The callbacks compare choices by reference, so
 * it must not be changed in place.
 */
const NO_CHOICE: Choice = { search: '', playerId: null };

type Addition = { playerId: number; from: Choice };

type Move = { enrollmentId: number; destinationId: number };

export type GroupEnrollments = ReturnType<typeof useGroupEnrollments>;

/** A group's list of players, and its record, which counts them. */
function rosterKeys(scheduleId: number) {
  return [queryKeys.admin.scheduleEnrollments(scheduleId), queryKeys.admin.schedule(scheduleId)];
}

export function useGroupEnrollments(activityId: number, scheduleId: number, showHistory: boolean) {
  const [showAdd, setShowAdd] = useState(false);
  const [choice, choose, setChoice] = useFormState(NO_CHOICE);
  const { search: playerSearch, playerId: pendingPlayerId } = choice;
  const [movent, setMovent] = useState<number | null>(null);

  // Trimmed before the delay, so a blank typed at either end leaves the text searched for
  // unchanged.
  const settledSearch = useDebouncedValue(playerSearch.trim(), TYPING_PAUSE_MS);
  // No search runs while the add panel is closed.
  const found = useQuery({ ...adminPlayersSearchQuery(settledSearch), enabled: showAdd });
  const list = useQuery(scheduleEnrollmentsQuery(scheduleId, showHistory));
  const enrollments = list.data ?? [];
  const { data: groups = [] } = useQuery(activitySchedulesQuery(activityId));
  // Only an explicit false rules a group out; one without the flag is still offered. The current
  // group is left out because moving there would change nothing.
  const destins = groups.filter((group) => group.is_active !== false && group.id !== scheduleId);
  const invalidates = [...rosterKeys(scheduleId), queryKeys.admin.schedules(activityId)];

  const enrollment = useAlertingMutation({
    mutationFn: ({ playerId }: Addition) =>
      adminSchedulesApi.addEnrollment(scheduleId, { player_id: playerId }),
    opening: showAdd,
    subject: `group ${scheduleId} new player`,
    // Keyed by player, so the busy flag concerns the player picked now, not one sent earlier.
    rowOf: ({ playerId }) => playerId,
    invalidates,
    errorAlert: { fallback: 'admin.scheduleEdit.enrollError' },
    // Whoever has begun to look for the next player keeps the panel and the search.
    onAccepted: (_, { from }) => setChoice((current) => (current === from ? NO_CHOICE : current)),
    // By reference again: if the user has typed another name since sending, the choice is a new
    // object and the panel stays open.
    onSuccess: (_, { from }) => choice === from && setShowAdd(false),
  });

  const move = useAlertingMutation({
    mutationFn: ({ enrollmentId, destinationId }: Move) =>
      adminSchedulesApi.moveEnrollment(enrollmentId, destinationId),
    opening: movent,
    subject: ENROLLMENT,
    rowOf: ({ enrollmentId }) => enrollmentId,
    // The groups on offer stand among the players, and move with them.
    rowIds: [...enrollments, ...destins].map(({ id }) => id),
    // Two groups change. A move from group 4 to group 9 refreshes the players and the record of
    // both, and the activity's list of groups once.
    invalidates: (_, { destinationId }) => [...invalidates, ...rosterKeys(destinationId)],
    errorAlert: { bareText: false },
    // Null means that no enrolment is being moved.
    onSuccess: () => setMovent(null),
  });

  const removal = useRemoval({
    request: adminSchedulesApi.removeEnrollment,
    subject: ENROLLMENT,
    invalidates,
    title: 'admin.scheduleEdit.removePlayerTitle',
    message: 'admin.scheduleEdit.removePlayerBody',
  });

  function onAdd() {
    // Nothing is sent until a player is picked; search text alone is not enough.
    if (pendingPlayerId !== null) enrollment.mutate({ playerId: pendingPlayerId, from: choice });
  }

  return {
    enrollments,
    isLoading: list.isLoading,
    showHistory,
    showAdd,
    setShowAdd,
    playerSearch,
    setPlayerSearch: (search: string) => choose({ search }),
    playerResults: found.data ?? [],
    searching: found.isLoading,
    pendingPlayerId,
    setPendingPlayerId: (playerId: number) => choose({ playerId }),
    onAdd,
    adding: enrollment.isBusy(pendingPlayerId),
    ...removal,
    destins,
    movent,
    setMovent,
    onMove: (enrollmentId: number, destinationId: number) =>
      move.mutate({ enrollmentId, destinationId }),
    moving: move.isBusy(movent),
  };
}
