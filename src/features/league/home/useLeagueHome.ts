/*
 * Gathers the state of the league home: the user's teams, the child's group, the public clubs and
 * what has been picked on the screen. The child's ID and the picks go through `chooseTeam` on each
 * render, so the shown season and team are derived, not stored.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { hasLoadFailed, isFirstLoad } from '@/lib/loadState';
import { myTeamsQuery, publicLeagueClubsQuery } from '@/queries/league';
import { leagueGroupQuery } from '@/queries/leagueEnrollment';
import { useScreenChildId } from '@/shell/family/screenChild';

import { chooseTeam, type Picks } from './teamChoice';

type ViewTab = 'standings' | 'calendar' | 'squad';

export type LeagueHome = ReturnType<typeof useLeagueHome>;

/** The picks are made for one child, and a change of child forgets them. */
function usePicks(childId: number | null) {
  const [picks, setPicks] = useState<Picks>({});
  const [pickedFor, setPickedFor] = useState(childId);
  // Setting state during render makes React render again before the children, so they do not see
  // the previous child's picks. The comparison keeps this from looping.
  if (pickedFor !== childId) {
    setPickedFor(childId);
    setPicks({});
  }
  return [picks, setPicks] as const;
}

export function useLeagueHome() {
  const childId = useScreenChildId();
  const [picks, setPicks] = usePicks(childId);
  const [tab, setTab] = useState<ViewTab>('standings');
  const [browsedCategory, setBrowsedCategory] = useState('');

  const myTeams = useQuery(myTeamsQuery({ include_history: 1 }));
  // The 0 only fills the argument, as the query is disabled while there is no child.
  const group = useQuery({ ...leagueGroupQuery(childId ?? 0), enabled: childId !== null });
  const clubs = useQuery(publicLeagueClubsQuery());

  return {
    ...chooseTeam(myTeams.data ?? [], childId, picks),
    childId,
    isFamily: childId !== null,
    isLoading: isFirstLoad(myTeams),
    teamsFailed: hasLoadFailed(myTeams),
    enrolment: group.data,
    draft: clubs.data?.meta,
    tab,
    setTab,
    browsedCategory,
    setBrowsedCategory,
    // A new season drops the picked team, which may belong to another one, while picking a team
    // keeps the season.
    selectSeason: (seasonId: number) => setPicks({ seasonId }),
    selectTeam: (teamId: number) => setPicks({ ...picks, teamId }),
  };
}
