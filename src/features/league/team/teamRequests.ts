/*
 * Joins the queries, forms and mutations behind the team screen into three hooks, one for the
 * team, one for its staff and one for its squad. Each hook returns the data ready to show together
 * with the actions on it, and after a successful change the listed query keys are invalidated, so
 * the lists follow the server and are not edited by hand. Sheet state lives in the hook's result,
 * so section and sheet must share one call.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminLeagueApi, leagueErrorText, queryKeys, type LeagueRole } from '@/api-client';
import { t } from '@/i18n';
import { leagueTeamQuery, teamAssignmentsQuery, teamStaffQuery } from '@/queries/leagueTeams';
import { configParametersQuery } from '@/queries/operations';
import { useAlertingMutation, useSheetForm } from '@/ui';

import { actionQuestion } from '../actionQuestion';
import { leagueErrorAlert } from '../leagueErrorAlert';
import { usePlayerPicker, useUserPicker } from '../lookups/pickers';
import { TEAM_FORM_INITIAL, teamFormToPayload, teamItemToForm } from '../teams/teamRules';
import { readSquadLimits, sortSquadByLive, sortStaffByActivity } from './rosterRules';

/** The team's mode, its staff count and its below-minimum warning follow its staff and its squad. */
function teamKeys(teamId: number) {
  // Both the single team and the list of teams are named, because each shows something derived
  // from staff and squad.
  return [queryKeys.league.team(teamId), queryKeys.league.teams()];
}

export function useTeam(teamId: number) {
  const team = useQuery(leagueTeamQuery(teamId));

  // The form is filled from the team through teamItemToForm and goes back through
  // teamFormToPayload, so a new field has to be added to both.
  const editor = useSheetForm({
    blank: TEAM_FORM_INITIAL,
    edits: { source: team, find: (fresh) => fresh, toForm: teamItemToForm },
    mutationFn: ({ form }) => adminLeagueApi.updateTeam(teamId, teamFormToPayload(form)),
    subject: 'league team',
    invalidates: teamKeys(teamId),
    successAlert: { title: t('league.teams.title'), message: t('league.teams.saved') },
    // Here status 422 is worded as a duplicate team; the other hooks give the same status their
    // own meaning.
    errorText: (error) => leagueErrorText(error, { 422: 'league.teams.duplicate' }),
  });

  return { team: team.data, isLoading: team.isLoading, editor };
}

/**
 * The empty user id stands for nobody chosen yet, and the sheet does not allow saving until it is
 * replaced.
 */
const NEW_STAFF: { userId: string; role: LeagueRole } = { userId: '', role: 'entrenador' };

export type TeamStaff = ReturnType<typeof useTeamStaff>;

export function useTeamStaff(teamId: number) {
  const staff = useQuery(teamStaffQuery(teamId, true));
  const picker = useUserPicker('league-staff-user-picker');
  const invalidates = [queryKeys.league.staff(teamId), ...teamKeys(teamId)];

  const adder = useSheetForm({
    blank: NEW_STAFF,
    // The picker holds ids as strings while the request takes a number. An empty string would
    // become 0, which the disabled save button prevents.
    mutationFn: ({ form: { userId, role } }) =>
      adminLeagueApi.addStaff(teamId, { user_id: Number(userId), league_role: role }),
    invalidates,
    errorText: (error) => leagueErrorText(error, { 422: 'league.staff.duplicate' }),
  });

  const removal = useAlertingMutation({
    mutationFn: (staffId: number) => adminLeagueApi.removeStaff(teamId, staffId),
    asks: actionQuestion('league.staff.remove', 'league.staff.removeConfirm'),
    subject: 'league staff removal',
    // A removed person stays in the list as history, so only active lines are given as rows open
    // to removal.
    rowOf: (staffId) => staffId,
    rowIds: staff.data?.filter((line) => line.is_active).map(({ id }) => id),
    invalidates,
    errorAlert: leagueErrorAlert(t('league.staff.title')),
  });

  return {
    lines: sortStaffByActivity(staff.data),
    isLoading: staff.isLoading,
    picker,
    adder,
    remove: removal.mutate,
    isRemoving: removal.isBusy,
  };
}

/**
 * Taken from the hook's return value, so the components' props follow any change made there.
 */
export type TeamSquad = ReturnType<typeof useTeamSquad>;

export function useTeamSquad(teamId: number) {
  const [showReleased, setShowReleased] = useState(false);
  // The switch is part of the query, so turning it on starts a load of its own, and the data can
  // be undefined again until that load succeeds.
  const squad = useQuery(teamAssignmentsQuery(teamId, showReleased));
  const parameters = useQuery(configParametersQuery());
  const picker = usePlayerPicker('league-squad-player-picker');
  const title = t('league.squad.title');
  const invalidates = [queryKeys.league.assignments(teamId), ...teamKeys(teamId)];

  const assigner = useSheetForm({
    blank: { playerId: '' },
    mutationFn: ({ form }) => adminLeagueApi.assign(teamId, { player_id: Number(form.playerId) }),
    invalidates,
    successAlert: { title, message: t('league.squad.assigned') },
    // The two refusals get separate texts: 422 when the player may not join this team, and 409
    // when the player already has one.
    errorText: (error) =>
      leagueErrorText(error, {
        422: 'league.squad.notEligible',
        409: 'league.squad.alreadyAssigned',
      }),
  });

  // Filtered from whatever is loaded, so released lines do not raise the count. Without data this
  // stays undefined and does not become an empty list.
  const live = squad.data?.filter((line) => line.is_live);
  const releasing = useAlertingMutation({
    mutationFn: adminLeagueApi.release,
    asks: actionQuestion('league.squad.release', 'league.squad.releaseConfirm'),
    subject: 'league squad release',
    // The mutation takes the assignment id alone, so the row it belongs to is that same id.
    rowOf: (assignmentId) => assignmentId,
    rowIds: live?.map(({ id }) => id),
    invalidates,
    successAlert: { title, message: t('league.squad.released') },
    errorAlert: leagueErrorAlert(title),
  });

  return {
    lines: sortSquadByLive(squad.data),
    /** Unknown after a failed load, which must not pass for a team without players. */
    liveCount: live?.length,
    isLoading: squad.isLoading,
    limits: readSquadLimits(parameters.data),
    showReleased,
    setShowReleased,
    picker,
    assigner,
    release: releasing.mutate,
    isReleasing: releasing.isBusy,
  };
}
