/*
 * Gathers the calendar's writes as hooks: saving a match, generating rounds, generating brackets
 * and deleting a match. Each one pairs an API call with its question or sheet, its messages and
 * the queries to refresh. They share CALENDAR_KEYS, because one changed match can move the
 * standings and the readiness of the brackets along with the list.
 */
import type { UseQueryResult } from '@tanstack/react-query';

import {
  adminLeagueMatchesApi,
  leagueErrorText,
  queryKeys,
  type Competition,
  type LeagueMatch,
} from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { bodyOf, recordOf } from '@/queries/payload';
import { DELETE_QUESTION, useAlertingMutation, useBusyRows, useSheetForm } from '@/ui';

import { actionQuestion } from '../actionQuestion';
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

/**
 * Used both as the mutation's subject and for the busy lookup. The two must stay the same text, or
 * the screen would not notice a generation under way.
 */
const ROUND_GENERATION = 'league round generation';

export function useMatchSheet(competition: Competition, calendar: UseQueryResult<MatchGroup[]>) {
  return useSheetForm({
    blank: NEW_MATCH_FORM,
    edits: {
      source: calendar,
      // The calendar's data is grouped by round, so the groups are flattened before the opened
      // match is sought by its ID.
      find: (groups, opened: LeagueMatch) =>
        groups.flatMap(({ matches }) => matches).find(({ id }) => id === opened.id),
      toForm: matchItemToForm,
    },
    async mutationFn({ form, item }) {
      const payload = matchFormToPayload(form);
      // The sheet disables its save button in this case. The check keeps an incomplete body from
      // being sent by another route, and rules out null for the calls below.
      if (!payload) throw new Error('The match form is not valid.');
      // An update sends the form's fields alone, so an edit cannot move a match to another season
      // or category. A creation adds both from the competition on screen.
      if (item) await adminLeagueMatchesApi.update(item.id, payload);
      else await adminLeagueMatchesApi.create({ ...payload, ...competition });
    },
    subject: 'league match',
    // An edited match may also be cached under its own key, which the shared list does not name. A
    // new match has no such entry yet.
    invalidates: (_, { item }) =>
      item ? [...CALENDAR_KEYS, queryKeys.league.adminMatch(item.id)] : CALENDAR_KEYS,
    errorText: (error) => leagueErrorText(error, PERHAPS_DONE),
    successAlert: { title: t('league.rounds.title'), message: t('league.rounds.saved') },
  });
}

export type GenerationForm = { homeAndAway: boolean; startDate: string };

export function useGenerationSheet(competition: Competition) {
  const blank: GenerationForm = { homeAndAway: false, startDate: '' };
  const title = t('league.rounds.generate');
  const warning = t('league.rounds.generateWarn');

  const editor = useSheetForm({
    blank,
    asks: actionQuestion('league.rounds.generate', 'league.rounds.generateWarn'),
    // An untouched date is an empty text and becomes undefined, which leaves start_date out of the
    // JSON body. The switch stands for one leg or two.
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
      // A count of 0 is reported as such. When the answer holds no count, the alert shows the
      // warning text instead of inventing a number.
      const count = readGeneratedCount(body);
      const message = count === null ? warning : t('league.rounds.generateDone', { count });
      return { title, message };
    },
  });
  const isBusy = useBusyRows(ROUND_GENERATION);

  return { editor, isBusy: isBusy() };
}

export function useBracketGeneration(competition: Competition) {
  const title = t('league.rounds.brackets');
  return useAlertingMutation({
    // Resolves to the server's record, from which bracketResultText builds the alert: the count,
    // then any remarks about the finals or the consolation.
    mutationFn: () => recordOf(adminLeagueMatchesApi.generateBrackets(competition)),
    asks: { title, message: t('league.rounds.bracketsWarn'), confirmText: title },
    subject: 'league bracket generation',
    invalidates: CALENDAR_KEYS,
    successAlert: (result) => ({ title, message: bracketResultText(result) }),
    errorAlert: leagueErrorAlert(title),
  });
}

/** A match with a result gets a warning, but it is the server that refuses to delete it. */
export function useMatchDeletion(matchIds: readonly number[]) {
  const title = t('league.rounds.title');
  return useAlertingMutation({
    mutationFn: ({ id }: LeagueMatch) => adminLeagueMatchesApi.remove(id),
    // Both questions lead to the same request; a match with a score only gets a different message.
    asks: (match) =>
      matchHasResult(match)
        ? { ...DELETE_QUESTION, message: t('league.rounds.deleteBlocked') }
        : DELETE_QUESTION,
    subject: 'league match deletion',
    // Ties each deletion to its match, and rowIds names the matches on show, so that progress can
    // be tracked row by row.
    rowOf: ({ id }) => id,
    rowIds: matchIds,
    invalidates: CALENDAR_KEYS,
    successAlert: { title, message: t('league.rounds.deleted') },
    errorAlert: leagueErrorAlert(title),
  });
}
