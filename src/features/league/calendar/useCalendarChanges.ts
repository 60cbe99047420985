import type { UseQueryResult } from '@tanstack/react-query';

import {
  adminLeagueMatchesApi,
  leagueErrorText,
  queryKeys,
  type Competition,
  type LeagueMatch,
} from '@/api-client';
import { t } from '@/i18n';
import { bodyOf, recordOf } from '@/queries/payload';
import {
  confirmaAccioDelicada,
  crossConfirm,
  useAlertingMutation,
  useRowsJustMoved,
  useBusyRows,
  useSheetForm,
} from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import {
  bracketResultText,
  matchHasResult,
  readGeneratedCount,
  type MatchGroup,
} from './calendarRules';
import { matchFormToPayload, matchItemToForm, NEW_MATCH_FORM } from './matchForm';

const CALENDAR_KEYS = [
  queryKeys.league.adminMatches(),
  queryKeys.league.adminStandings(),
  queryKeys.league.brackets(),
  queryKeys.coins.league(),
  queryKeys.coins.monthly(),
];

const ROUND_GENERATION = 'league round generation';

export function useMatchSheet(competition: Competition, calendar: UseQueryResult<MatchGroup[]>) {
  return useSheetForm({
    blank: NEW_MATCH_FORM,
    edits: {
      source: calendar,
      find: (groups, opened: LeagueMatch) =>
        groups.flatMap(({ matches }) => matches).find(({ id }) => id === opened.id),
      toForm: matchItemToForm,
    },
    async mutationFn({ form, item }) {
      const payload = matchFormToPayload(form);
      if (!payload) throw new Error('The match form is not valid.');
      if (item) await adminLeagueMatchesApi.update(item.id, payload);
      else await adminLeagueMatchesApi.create({ ...payload, ...competition });
    },
    subject: 'league match',
    invalidates: (_, { item }) =>
      item ? [...CALENDAR_KEYS, queryKeys.league.adminMatch(item.id)] : CALENDAR_KEYS,
    errorText: leagueErrorText,
    successAlert: { title: t('league.rounds.title'), message: t('league.rounds.saved') },
  });
}

export type GenerationForm = { homeAndAway: boolean; startDate: string };

export function useGenerationSheet(competition: Competition) {
  const blank: GenerationForm = { homeAndAway: false, startDate: '' };

  const editor = useSheetForm({
    blank,
    mutationFn: ({ form: { homeAndAway, startDate } }) =>
      bodyOf(
        adminLeagueMatchesApi.generate({
          ...competition,
          legs: homeAndAway ? 2 : 1,
          start_date: startDate || undefined,
        }),
      ),
    subject: ROUND_GENERATION,
    invalidates: CALENDAR_KEYS,
    errorText: leagueErrorText,
    successAlert(body) {
      const count = readGeneratedCount(body);
      return {
        title: t('league.rounds.generate'),
        message:
          count === null
            ? t('league.rounds.generateWarn')
            : t('league.rounds.generateDone', { count }),
      };
    },
  });
  const isBusy = useBusyRows(ROUND_GENERATION);

  return { editor, isBusy: isBusy() };
}

export function useBracketGeneration(competition: Competition) {
  const title = t('league.rounds.brackets');
  const generation = useAlertingMutation({
    mutationFn: () => recordOf(adminLeagueMatchesApi.generateBrackets(competition)),
    subject: 'league bracket generation',
    invalidates: CALENDAR_KEYS,
    successAlert: (result) => ({ title, message: bracketResultText(result) }),
    errorAlert: leagueErrorAlert(title),
  });

  async function ask() {
    const message = t('league.rounds.bracketsWarn');
    if (await crossConfirm({ title, message, confirmText: title })) {
      generation.mutate();
    }
  }

  return { ask, isBusy: generation.isBusy() };
}

/** A match with a result gets a warning, but it is the server that refuses to delete it. */
export function useMatchDeletion(matchIds: readonly number[]) {
  const haveRowsJustMoved = useRowsJustMoved(matchIds);
  const title = t('league.rounds.title');
  const deletion = useAlertingMutation({
    mutationFn: adminLeagueMatchesApi.remove,
    subject: 'league match deletion',
    rowOf: (matchId) => matchId,
    invalidates: CALENDAR_KEYS,
    successAlert: { title, message: t('league.rounds.deleted') },
    errorAlert: leagueErrorAlert(title),
  });

  function ask(match: LeagueMatch) {
    if (haveRowsJustMoved()) return;
    confirmaAccioDelicada({
      titol: t('common.confirm'),
      cos: matchHasResult(match) ? t('league.rounds.deleteBlocked') : t('admin.deleteConfirm'),
      confirmar: t('common.delete'),
      onConfirmar: () => deletion.mutate(match.id),
    });
  }

  return { ask, isBusy: deletion.isBusy };
}
