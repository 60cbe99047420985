import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { adminLeagueMatchesApi, queryKeys, type MatchAttendanceMark } from '@/api-client';
import { t } from '@/i18n';
import { invalidateKeys } from '@/queries/invalidation';
import { matchAttendanceQuery } from '@/queries/leagueMatches';
import { hasLoadFailed } from '@/queries/loadState';
import { useAlertingMutation } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import { entriesToSave, marksFromRows, type Marks } from './attendanceRules';
import { playerCoinKeys } from './playerCoinKeys';

export function useMatchAttendance(matchId: number) {
  const queryClient = useQueryClient();
  const query = useQuery(matchAttendanceQuery(matchId));
  const rows = query.data?.data ?? [];

  // Only the first answer fills the marks: a later one must not undo what was marked since.
  const [seed, setSeed] = useState<Marks | null>(null);
  if (query.data && !seed) setSeed(marksFromRows(rows));
  const [edited, setEdited] = useState<Marks | null>(null);
  const lastSaved = useRef<MatchAttendanceMark[] | null>(null);

  const marks = edited ?? seed ?? {};
  const entries = entriesToSave(marks);

  async function send(list: MatchAttendanceMark[]) {
    await adminLeagueMatchesApi.saveAttendance(matchId, list);
    lastSaved.current = list;
    invalidateKeys(queryClient, [queryKeys.league.adminMatchAttendance(matchId)]);
  }

  const saving = useAlertingMutation({
    mutationFn: send,
    invalidates: playerCoinKeys(rows),
    successAlert: { title: t('league.attendance.title'), message: t('league.attendance.saved') },
    errorAlert: leagueErrorAlert(t('common.error')),
  });

  async function flushPending() {
    const snapshot = lastSaved.current ?? entriesToSave(seed ?? {});
    if (entries.length === 0 || JSON.stringify(entries) === JSON.stringify(snapshot)) return false;
    await send(entries);
    return true;
  }

  return {
    rows,
    marks,
    isLoading: query.isPending,
    loadFailed: query.isError || hasLoadFailed(query),
    hasNoList: query.data?.meta?.has_coach_list === false,
    mark: (playerId: number, attended: boolean) =>
      setEdited((current) => ({ ...(current ?? seed), [playerId]: attended })),
    markAllPresent: () => setEdited(marksFromRows(rows.map((row) => ({ ...row, attended: true })))),
    canSave: entries.length > 0,
    save: () => saving.mutate(entries),
    isSaving: saving.isPending,
    flushPending,
  };
}
