import { useQuery } from '@tanstack/react-query';
import { type RefObject } from 'react';

import {
  adminLeagueMatchesApi,
  leagueErrorText,
  queryKeys,
  type LeagueMatchDetail,
  type MatchResultBody,
} from '@/api-client';
import { t } from '@/i18n';
import { teamAssignmentsQuery } from '@/queries/leagueTeams';
import { hasLoadFailed } from '@/queries/loadState';
import { routes } from '@/shell/routes';
import { useTornarEnrere } from '@/shell/useTornarEnrere';
import { useAlertingMutation, useFormState } from '@/ui';

import type { MatchAttendanceHandle } from './MatchAttendance';
import { playerCoinKeys } from './playerCoinKeys';
import {
  buildResultRows,
  EMPTY_DRAFT,
  resultBody,
  resultDraftOf,
  savedPlayerIds,
  type StatDraft,
} from './resultRules';

function useSquad(teamId: number) {
  return useQuery({ ...teamAssignmentsQuery(teamId, true), enabled: teamId > 0 });
}

function useResultRows(match: LeagueMatchDetail) {
  const squads = [useSquad(match.home_team_id), useSquad(match.away_team_id)] as const;
  const { home, away } = buildResultRows(squads[0].data, squads[1].data, savedPlayerIds(match));
  return {
    home,
    away,
    all: [...home, ...away],
    loaded: squads.every((squad) => squad.isSuccess),
    failed: squads.some((squad) => squad.isError || hasLoadFailed(squad)),
  };
}

export type ResultForm = ReturnType<typeof useResultForm>;

/** Filled once from the match, so that a refetch never overwrites what was typed. */
export function useResultForm(
  match: LeagueMatchDetail,
  attendance: RefObject<MatchAttendanceHandle | null>,
) {
  const [draft, change, setDraft] = useFormState(() => resultDraftOf(match));
  const rows = useResultRows(match);
  const goBack = useTornarEnrere(routes.admin.league.teams);

  const saving = useAlertingMutation({
    async mutationFn(body: MatchResultBody) {
      // The attendance list decides who is paid, so it must reach the server before the result.
      await attendance.current?.flushPending();
      await adminLeagueMatchesApi.saveResult(match.id, body);
    },
    invalidates: [
      queryKeys.league.adminMatches(),
      queryKeys.league.adminStandings(),
      queryKeys.league.adminMatch(match.id),
      queryKeys.league.brackets(),
      ...playerCoinKeys(rows.all),
    ],
    successAlert: { title: t('league.result.title'), message: t('league.result.saved') },
    errorAlert: false,
  });

  return {
    draft,
    rows,
    change,
    changeStats: (playerId: number, changes: Partial<StatDraft>) =>
      setDraft(({ drafts, ...rest }) => ({
        ...rest,
        drafts: { ...drafts, [playerId]: { ...EMPTY_DRAFT, ...drafts[playerId], ...changes } },
      })),
    canSave: draft.homeScore !== '' && draft.awayScore !== '' && rows.loaded,
    // Tied to this call, so that a user who has already left is not sent back once more.
    save: () => saving.mutate(resultBody(draft, rows.all), { onSuccess: goBack }),
    isSaving: saving.isPending,
    saveError: leagueErrorText(saving.error),
  };
}
