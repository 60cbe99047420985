import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { adminLeagueMatchesApi, queryKeys, type MatchAttendanceMark } from '@/api-client';
import { t } from '@/i18n';
import { matchAttendanceQuery } from '@/queries/leagueMatches';
import { useAlertingMutation, useFreshRecord } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import { entriesToSave, marksFromRows, type Marks } from './attendanceRules';
import { playerCoinKeys } from './playerCoinKeys';

export function useMatchAttendance(matchId: number) {
  const query = useQuery(matchAttendanceQuery(matchId));
  const rows = query.data?.data ?? [];
  const [edited, setEdited] = useState<Marks | null>(null);
  const lastSaved = useRef<MatchAttendanceMark[] | null>(null);

  async function send(list: MatchAttendanceMark[]) {
    await adminLeagueMatchesApi.saveAttendance(matchId, list);
    lastSaved.current = list;
  }

  const saving = useAlertingMutation({
    mutationFn: send,
    subject: 'league match attendance',
    rowOf: () => matchId,
    busy: 'untilAnswered',
    invalidates: [queryKeys.league.adminMatchAttendance(matchId), ...playerCoinKeys(rows)],
    successAlert: { title: t('league.attendance.title'), message: t('league.attendance.saved') },
    errorAlert: leagueErrorAlert(t('common.error')),
  });

  const filling = useFreshRecord(query, { isBeingSaved: saving.isBusy(matchId) });
  const seed = marksFromRows(filling.record?.data ?? []);
  const marks = edited ?? seed;
  const entries = entriesToSave(marks);

  async function flushPending() {
    const snapshot = lastSaved.current ?? entriesToSave(seed);
    // A save on its way is about to replace the snapshot, perhaps with a mark taken back since.
    const isStored = !saving.isSending && JSON.stringify(entries) === JSON.stringify(snapshot);
    if (entries.length === 0 || isStored) return false;
    await send(entries);
    return true;
  }

  return {
    rows,
    marks,
    filling,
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
