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
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { useAlertingMutation, useFormState, useFreshRecord } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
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

export const MATCH_RESULT = 'league match result';

/** Only listed players are sent, so an old squad would erase the figures of one who joined since. */
function useSquad(teamId: number) {
  const query = useQuery({ ...teamAssignmentsQuery(teamId, true), enabled: teamId > 0 });
  // A reload that fails once the form is filled must not keep it from being saved.
  const { record, hasFailed, retry } = useFreshRecord(query);
  return { data: query.data, loaded: record !== undefined, hasFailed, retry };
}

function useResultRows(match: LeagueMatchDetail) {
  const squads = [useSquad(match.home_team_id), useSquad(match.away_team_id)] as const;
  const { home, away } = buildResultRows(squads[0].data, squads[1].data, savedPlayerIds(match));
  return {
    home,
    away,
    all: [...home, ...away],
    loaded: squads.every((squad) => squad.loaded),
    failed: squads.some((squad) => squad.hasFailed),
    retry: () => squads.filter((squad) => squad.hasFailed).forEach((squad) => squad.retry()),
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
    subject: MATCH_RESULT,
    rowOf: () => match.id,
    invalidates: [
      queryKeys.league.adminMatches(),
      queryKeys.league.adminStandings(),
      queryKeys.league.adminMatch(match.id),
      queryKeys.league.adminMatchAttendance(match.id),
      queryKeys.league.brackets(),
      ...playerCoinKeys(rows.all),
    ],
    successAlert: { title: t('league.result.title'), message: t('league.result.saved') },
    errorAlert: false,
    lateErrorAlert: leagueErrorAlert(t('league.result.title')),
    onSuccess: goBack,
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
    save: () => saving.mutate(resultBody(draft, rows.all)),
    isSaving: saving.isPending,
    saveError: leagueErrorText(saving.error),
  };
}
