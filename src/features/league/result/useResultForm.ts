import { useQuery } from '@tanstack/react-query';

import {
  adminLeagueMatchesApi,
  leagueErrorText,
  queryKeys,
  type LeagueMatchDetail,
  type MatchResultBody,
} from '@/api-client';
import { t } from '@/i18n';
import { isAsSent } from '@/lib/isAsSent';
import { teamAssignmentsQuery } from '@/queries/leagueTeams';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { useAlertingMutation, useFormState, useFreshRecord } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import { playerCoinKeys } from './playerCoinKeys';
import {
  buildResultRows,
  resultBody,
  resultDraftOf,
  savedPlayerIds,
  type StatDraft,
  type TypedResult,
} from './resultRules';
import type { Attendance } from './useMatchAttendance';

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

type Submission = { typed: TypedResult; result: MatchResultBody };

export type ResultForm = ReturnType<typeof useResultForm>;

/** What is typed stays through any reload, and a save undoes nobody else's change to the rest. */
export function useResultForm(
  match: LeagueMatchDetail,
  attendance: Pick<Attendance, 'flushPending' | 'hasPending'>,
) {
  const [typed, change, setTyped] = useFormState<TypedResult>({ drafts: {} });
  const rows = useResultRows(match);
  const draft = resultDraftOf(match, typed);
  const goBack = useTornarEnrere(routes.admin.league.teams);

  const saving = useAlertingMutation({
    async mutationFn({ result }: Submission) {
      // The attendance list decides who is paid, so it must reach the server before the result.
      await attendance.flushPending();
      await adminLeagueMatchesApi.saveResult(match.id, result);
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
    onSuccess(_, sent) {
      if (isAsSent(typed, sent.typed) && !attendance.hasPending()) goBack();
    },
  });

  /** Half of a new score never joins half of one that somebody else saves meanwhile. */
  function changeScore(half: Partial<Pick<TypedResult, 'homeScore' | 'awayScore'>>) {
    const isNew = match.home_score == null && match.away_score == null;
    const { homeScore, awayScore } = draft;
    change(isNew ? { homeScore, awayScore, ...half } : half);
  }

  return {
    draft,
    rows,
    change,
    changeScore,
    changeStats: (playerId: number, changes: Partial<StatDraft>) =>
      setTyped(({ drafts, ...rest }) => ({
        ...rest,
        drafts: { ...drafts, [playerId]: { ...drafts[playerId], ...changes } },
      })),
    canSave: draft.homeScore !== '' && draft.awayScore !== '' && rows.loaded,
    save: () => saving.mutate({ typed, result: resultBody(draft, rows.all) }),
    isSaving: saving.isPending,
    saveError: leagueErrorText(saving.error),
  };
}
