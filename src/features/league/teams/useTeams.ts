import { useQuery } from '@tanstack/react-query';

import { adminLeagueApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { leagueTeamsQuery } from '@/queries/leagueTeams';
import { isFirstLoad } from '@/queries/loadState';
import { confirmDelete, useAlertingMutation, useFormState } from '@/ui';

import { useSheetForm } from '../forms/useSheetForm';
import { leagueErrorAlert } from '../leagueErrorAlert';
import { NO_IDENTITY, TEAM_FORM_INITIAL, teamFiltersOf, teamFormToPayload } from './teamRules';

export function useTeams() {
  const [filters, filterBy] = useFormState(NO_IDENTITY);
  const teams = useQuery(leagueTeamsQuery(teamFiltersOf(filters)));
  const title = t('league.teams.title');
  const invalidates = [queryKeys.league.teams()];

  const creator = useSheetForm({
    initial: TEAM_FORM_INITIAL,
    save: (form) => adminLeagueApi.createTeam(teamFormToPayload(form)),
    invalidates,
    errorKeys: { 422: 'league.teams.duplicate' },
  });

  const deletion = useAlertingMutation({
    mutationFn: adminLeagueApi.deleteTeam,
    rowOf: (teamId) => teamId,
    invalidates,
    successAlert: { title, message: t('league.teams.deleted') },
    errorAlert: leagueErrorAlert(title, { 409: 'league.teams.deleteBlocked' }),
  });

  return {
    teams: teams.data ?? [],
    // Once a filter has been touched, the filters stay on screen while the list loads.
    isFirstLoad: filters === NO_IDENTITY && isFirstLoad(teams),
    filters,
    filterBy,
    creator,
    remove: (teamId: number) => confirmDelete(() => deletion.mutate(teamId)),
  };
}
