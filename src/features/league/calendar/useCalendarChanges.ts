import { adminLeagueMatchesApi, queryKeys, type Competition, type LeagueMatch } from '@/api-client';
import { t } from '@/i18n';
import { bodyOf, recordOf } from '@/queries/payload';
import { confirmaAccioDelicada, crossConfirm, useAlertingMutation } from '@/ui';

import { useSheetForm } from '../forms/useSheetForm';
import { leagueErrorAlert } from '../leagueErrorAlert';
import { bracketResultText, matchHasResult, readGeneratedCount } from './calendarRules';
import { matchFormToPayload, NEW_MATCH_FORM, type MatchForm } from './matchForm';

const CALENDAR_KEYS = [
  queryKeys.league.adminMatches(),
  queryKeys.league.adminStandings(),
  queryKeys.league.brackets(),
  queryKeys.coins.league(),
  queryKeys.coins.monthly(),
];

/** `matchId` is the match being edited; a new one has none. */
export type MatchDraft = MatchForm & { matchId?: number };

export function useMatchSheet(competition: Competition) {
  const initial: MatchDraft = NEW_MATCH_FORM;

  return useSheetForm({
    initial,
    async save({ matchId, ...form }) {
      const payload = matchFormToPayload(form);
      if (!payload) throw new Error('The match form is not valid.');
      if (matchId === undefined) await adminLeagueMatchesApi.create({ ...payload, ...competition });
      else await adminLeagueMatchesApi.update(matchId, payload);
    },
    invalidates: (_, { matchId }) =>
      matchId === undefined
        ? CALENDAR_KEYS
        : [...CALENDAR_KEYS, queryKeys.league.adminMatch(matchId)],
    successAlert: { title: t('league.rounds.title'), message: t('league.rounds.saved') },
  });
}

export type GenerationForm = { homeAndAway: boolean; startDate: string };

export function useGenerationSheet(competition: Competition) {
  const initial: GenerationForm = { homeAndAway: false, startDate: '' };

  return useSheetForm({
    initial,
    save: ({ homeAndAway, startDate }) =>
      bodyOf(
        adminLeagueMatchesApi.generate({
          ...competition,
          legs: homeAndAway ? 2 : 1,
          start_date: startDate || undefined,
        }),
      ),
    invalidates: CALENDAR_KEYS,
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
}

export function useBracketGeneration(competition: Competition) {
  const title = t('league.rounds.brackets');
  const generation = useAlertingMutation({
    mutationFn: () => recordOf(adminLeagueMatchesApi.generateBrackets(competition)),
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

  return { ask, isPending: generation.isPending };
}

/** A match with a result gets a warning, but it is the server that refuses to delete it. */
export function useMatchDeletion() {
  const title = t('league.rounds.title');
  const deletion = useAlertingMutation({
    mutationFn: adminLeagueMatchesApi.remove,
    rowOf: (matchId) => matchId,
    invalidates: CALENDAR_KEYS,
    successAlert: { title, message: t('league.rounds.deleted') },
    errorAlert: leagueErrorAlert(title),
  });

  return (match: LeagueMatch) =>
    confirmaAccioDelicada({
      titol: t('common.confirm'),
      cos: matchHasResult(match) ? t('league.rounds.deleteBlocked') : t('admin.deleteConfirm'),
      confirmar: t('common.delete'),
      onConfirmar: () => deletion.mutate(match.id),
    });
}
