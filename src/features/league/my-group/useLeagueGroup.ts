/*
 * Gathers all that the group page needs for one child: the enrolment query reduced to a state, the
 * drafts, and the three membership changes. Each change names its child in the body, and that id
 * decides which row is pending and which queries are refreshed, so a switch of child midway does
 * not mix them up.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { leagueGroupsApi, queryKeys } from '@/api-client';
import { hasLoadFailed } from '@/lib/loadState';
import { publicLeagueClubsQuery } from '@/queries/league';
import { leagueGroupQuery } from '@/queries/leagueEnrollment';
import { useScreenChildId } from '@/shell/family/screenChild';
import { type AlertingMutationOptions, useAlertingMutation } from '@/ui';

import { actionQuestion } from '../actionQuestion';
import { groupStateOf } from './groupRules';
import { EMPTY_MODE_CHANGE } from './modeChangeRules';

export type LeagueGroupModel = ReturnType<typeof useLeagueGroup>;

function useGroupChange<Body extends { player_id: number }>(
  send: (body: Body) => Promise<unknown>,
  more: Pick<AlertingMutationOptions<unknown, Body>, 'asks' | 'onAccepted'>,
) {
  return useAlertingMutation<unknown, Body>({
    ...more,
    mutationFn: send,
    subject: 'league group membership',
    rowOf: ({ player_id }) => player_id,
    // The family list shows each sibling's group and head count, so it goes stale together with
    // the child's own group.
    invalidates: (_, { player_id }) => [
      queryKeys.league.group(player_id),
      queryKeys.league.familyGroups(),
    ],
  });
}

/** Everything typed is held here, since the forms unmount while another child's group loads. */
export function useLeagueGroup() {
  const childId = useScreenChildId() ?? 0;
  const [name, setName] = useState('');
  const [code, setCode] = useState('');
  const [modeChange, setModeChange] = useState(EMPTY_MODE_CHANGE);

  // An id of 0 means that no child is known yet, and the query then stays off.
  const enrolment = useQuery({ ...leagueGroupQuery(childId), enabled: childId > 0 });
  const clubs = useQuery(publicLeagueClubsQuery());

  const creation = useGroupChange(leagueGroupsApi.create, {
    // Clears the field only if it still holds the name this callback was created with; other text
    // in it is kept. Joining does the same with the code.
    onAccepted: () => setName((now) => (now === name ? '' : now)),
  });
  const joining = useGroupChange(leagueGroupsApi.join, {
    onAccepted: () => setCode((now) => (now === code ? '' : now)),
  });
  const leaving = useGroupChange(leagueGroupsApi.leave, {
    asks: actionQuestion('leagueGroup.leaveCta', 'leagueGroup.leaveConfirm'),
  });

  return {
    childId,
    isLoading: enrolment.isLoading,
    loadFailed: hasLoadFailed(enrolment),
    state: groupStateOf(enrolment.data),
    sizes: enrolment.data?.sizes,
    draft: clubs.data?.meta,
    modeChange: { form: modeChange, onFormChange: setModeChange },
    name,
    setName,
    // Does not check for an empty name; the create button is disabled for one.
    create: () => creation.mutate({ player_id: childId, name: name.trim() }),
    isCreating: creation.isPendingFor(childId),
    code,
    setCode,
    // The code needs no cleaning here, as the input has already normalised it.
    join: () => joining.mutate({ player_id: childId, join_code: code }),
    isJoining: joining.isPendingFor(childId),
    leave: () => leaving.mutate({ player_id: childId }),
    /** The child is creating, joining or leaving a group, or the screen does not show it yet. */
    isChanging: leaving.isBusy(childId),
  };
}
