import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminLeagueApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { leagueTeamsQuery } from '@/queries/leagueTeams';
import { isFirstLoad } from '@/queries/loadState';
import { confirmDelete, useAlertingMutation } from '@/ui';

import { useSheetForm } from '../forms/useSheetForm';
import { leagueErrorAlert } from '../leagueErrorAlert';
import {
  NO_IDENTITY,
  TEAM_FORM_INITIAL,
  teamFiltersOf,
  teamFormToPayload,
  type TeamIdentity,
} from './teamRules';

export function useTeams() {
  const [filters, setFilters] = useState(NO_IDENTITY);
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
    filterBy: (changes: Partial<TeamIdentity>) => setFilters({ ...filters, ...changes }),
    creator,
    remove: (teamId: number) => confirmDelete(() => deletion.mutate(teamId)),
  };
}
