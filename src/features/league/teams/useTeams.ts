/*
 * Holds the state behind the teams page: the filters, the list they select, the create form and
 * the deletion. A changed filter gives useQuery another query, built from the chosen ids only.
 * Creating and deleting hand over the same query keys to invalidate, so the list is refreshed
 * after either.
 */
import { useQuery } from '@tanstack/react-query';

import { adminLeagueApi, leagueErrorText, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { leagueTeamsQuery } from '@/queries/leagueTeams';
import { DELETE_QUESTION, useAlertingMutation, useFormState, useSheetForm } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import { NO_IDENTITY, TEAM_FORM_INITIAL, teamFiltersOf, teamFormToPayload } from './teamRules';

export function useTeams() {
  const [filters, filterBy] = useFormState(NO_IDENTITY);
  const teams = useQuery(leagueTeamsQuery(teamFiltersOf(filters)));
  const title = t('league.teams.title');
  const invalidates = [queryKeys.league.teams()];

  const creator = useSheetForm({
    blank: TEAM_FORM_INITIAL,
    mutationFn: ({ form }) => adminLeagueApi.createTeam(teamFormToPayload(form)),
    invalidates,
    // A 422 from the server is worded as a duplicate team, which the user can correct in the
    // sheet.
    errorText: (error) => leagueErrorText(error, { 422: 'league.teams.duplicate' }),
  });

  const deletion = useAlertingMutation({
    mutationFn: adminLeagueApi.deleteTeam,
    asks: DELETE_QUESTION,
    subject: 'league team deletion',
    // The mutation's argument is the team id itself, so it can be matched directly with the ids in
    // rowIds.
    rowOf: (teamId) => teamId,
    rowIds: teams.data?.map(({ id }) => id),
    invalidates,
    successAlert: { title, message: t('league.teams.deleted') },
    errorAlert: leagueErrorAlert(title, { 409: 'league.teams.deleteBlocked' }),
  });

  return {
    teams: teams.data ?? [],
    isLoading: teams.isLoading,
    filters,
    filterBy,
    creator,
    remove: deletion.mutate,
  };
}
