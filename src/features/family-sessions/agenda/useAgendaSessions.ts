import { useQueries, useQuery, type UseQueryResult } from '@tanstack/react-query';
import { useMemo } from 'react';

import { esErrorTerminal, type DateRange, type Session } from '@/api-client';
import { isFirstLoad } from '@/lib/loadState';
import { sessionsQuery } from '@/queries/sessions';

import { filtraAgenda, mesclaAgenda, type AgendaFilter } from './agendaMerge';
import type { AgendaViewer } from './agendaViewer';

/** A list that the server refuses, as for a child who has left the family, is not waited for. */
function isSettled({ data, error }: UseQueryResult<Session[]>): boolean {
  return data !== undefined || esErrorTerminal(error);
}

// Outside the hook, so that the cache hands back the same lists until one of them changes.
function loadedLists(lists: UseQueryResult<Session[]>[]) {
  return {
    data: lists.map((list) => list.data),
    isLoading: lists.some((list) => list.isLoading),
    areSettled: lists.every(isSettled),
  };
}

/** Nothing while it is not wanted, even when the cache still holds the list. */
function useScopedSessions(range: DateRange, scope: 'academy' | 'coach', wanted: boolean) {
  const list = useQuery({ ...sessionsQuery({ ...range, scope }), enabled: wanted });
  return { data: wanted ? list.data : undefined, isLoading: wanted && list.isLoading };
}

/** Loads only the lists that the viewer and the filter call for, and merges them. */
export function useAgendaSessions(viewer: AgendaViewer, filter: AgendaFilter, range: DateRange) {
  const { isFamily, alsoCoaches, children } = viewer;
  const child = isFamily ? viewer.selectedChild : null;
  const wantsSiblings = filter === 'fills' || filter === 'academia';
  const siblings = useMemo(
    () => (child && wantsSiblings ? children.filter(({ id }) => id !== child.id) : []),
    [child, children, wantsSiblings],
  );

  const mainList = useQuery({
    ...sessionsQuery(child ? { ...range, player_id: child.id } : range),
    enabled: !isFamily || child !== null,
  });
  const main = mainList.data;
  const siblingLists = useQueries({
    queries: siblings.map(({ id }) => sessionsQuery({ ...range, player_id: id })),
    combine: loadedLists,
  });
  const academyList = useScopedSessions(range, 'academy', isFamily && filter === 'academia');
  const coachList = useScopedSessions(range, 'coach', alsoCoaches);
  // Without every child's list, one of their sessions would pass for one that nobody is enrolled in.
  const isOfferReady = isSettled(mainList) && siblingLists.areSettled;
  const offer = isOfferReady ? academyList.data : undefined;

  const sessions = useMemo(() => {
    if (!child) return mesclaAgenda({ delRolPropi: main });
    const lists = [main, ...siblingLists.data];
    const perFill = [child, ...siblings].map(({ id, first_name }, position) => ({
      id,
      nom: first_name,
      sessions: lists[position],
    }));
    const merged = mesclaAgenda({
      perFill,
      dEntrenador: coachList.data,
      deLAcademia: offer,
    });
    return filtraAgenda(merged, filter, child.id);
  }, [child, siblings, main, siblingLists.data, coachList.data, offer, filter]);

  return {
    sessions,
    // A main list that failed is no reason to hide what the others hold while it is sent anew.
    isLoading: isFirstLoad(mainList),
    /** Until every list has come, an empty day may yet have sessions. */
    isIncomplete:
      offer !== academyList.data ||
      [mainList, siblingLists, academyList, coachList].some((list) => list.isLoading),
  };
}
