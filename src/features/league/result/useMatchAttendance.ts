import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { adminLeagueMatchesApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { matchAttendanceQuery } from '@/queries/leagueMatches';
import { useAlertingMutation, useFreshRecord } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import {
  differ,
  entriesToSave,
  marksFromRows,
  type Marks,
  unsavedMarks,
  withMarks,
} from './attendanceRules';
import { playerCoinKeys } from './playerCoinKeys';

export type Attendance = ReturnType<typeof useMatchAttendance>;

/** The marks made here, on top of the list as it is now. */
export function useMatchAttendance(matchId: number) {
  const queryClient = useQueryClient();
  const listQuery = matchAttendanceQuery(matchId);
  const query = useQuery(listQuery);
  const rows = query.data?.data ?? [];
  const stored = marksFromRows(rows);
  const [edited, setEdited] = useState<Marks>({});
  const marks = { ...stored, ...edited };
  const lastSaved = useRef<Marks | null>(null);

  const saving = useAlertingMutation({
    async mutationFn(list: Marks) {
      // Its answer may be lost, and then only a reload tells what the server holds.
      lastSaved.current = null;
      await adminLeagueMatchesApi.saveAttendance(matchId, entriesToSave(list));
      lastSaved.current = list;
      // From here on they are the list's, where somebody else may correct them. A load that is still
      // under way may bring it as it was before.
      await queryClient.cancelQueries({ queryKey: listQuery.queryKey });
      queryClient.setQueryData(
        listQuery.queryKey,
        (old) => old && { ...old, data: withMarks(old.data, list) },
      );
      setEdited((now) => unsavedMarks(now, list));
    },
    subject: 'league match attendance',
    rowOf: () => matchId,
    busy: 'untilAnswered',
    invalidates: [queryKeys.league.adminMatchAttendance(matchId), ...playerCoinKeys(rows)],
    successAlert: { title: t('league.attendance.title'), message: t('league.attendance.saved') },
    errorAlert: leagueErrorAlert(t('common.error')),
  });

  /** Somebody else may have changed the list since the last save, so that no longer tells what is in it. */
  function edit(change: (current: Marks) => Marks) {
    lastSaved.current = null;
    setEdited(change);
  }

  const filling = useFreshRecord(query, { isBeingSaved: saving.isBusy(matchId) });
  const isInDoubt = saving.isSending || query.isFetching || query.isError;
  const hasPending = () => differ(edited, lastSaved.current ?? (isInDoubt ? {} : stored));

  return {
    rows,
    marks,
    filling,
    hasNoList: query.data?.meta?.has_coach_list === false,
    mark: (playerId: number, attended: boolean) =>
      edit((current) => ({ ...current, [playerId]: attended })),
    markAllPresent: () =>
      edit(() => marksFromRows(rows.map((row) => ({ ...row, attended: true })))),
    canSave: entriesToSave(marks).length > 0,
    save: () => saving.mutate(marks),
    isSaving: saving.isPending,
    /** Some mark made here is not known to be stored. */
    hasPending,
    /** Saves such marks, after any save on its way, and says whether there were any. A refusal rejects. */
    async flushPending(): Promise<boolean> {
      if (!hasPending()) return false;
      await saving.sendAsStep(marks);
      return true;
    },
  };
}
