import { useEffect, useEffectEvent } from 'react';

import type { Player } from '@/api-client';
import { useAuthStore } from '@/store/auth.store';
import {
  canSelect,
  selectedPlayerId,
  selectStoredChild,
  usePlayerStore,
} from '@/store/player.store';

import {
  childOf,
  keepChildren,
  releaseChildren,
  useHistory,
  type Visit,
} from '../back/routeHistory';
import { childInPath } from '../back/routePaths';
import { useRouteKey } from '../back/screenTree';
import { hasRole } from '../roleRules';

/**
 * The child that a screen acts for: the one that its link names, else the one selected when it opens.
 * A link that selects another child later, such as a notification's, leaves it alone; the header's
 * switcher changes it.
 */
export function useScreenChildId(linkedId: number | null = null): number | null {
  const key = useRouteKey();
  const keptId = useHistory((history) => childOf(history, key));
  return usePlayerStore(
    (family) =>
      [linkedId, keptId].find((id) => id != null && canSelect(family, id)) ??
      selectedPlayerId(family),
  );
}

/** As `useScreenChildId`, for a screen that shows more of the child. */
export function useScreenChild(): Player | null {
  const id = useScreenChildId();
  return usePlayerStore(
    ({ players, selectedPlayer }) =>
      [selectedPlayer, ...players].find((child) => Number(child?.id) === id) ?? null,
  );
}

/** Hears of the child that the header's switcher gives to the screen while it is in view. */
export function useOnChildSwitched(listener: (childId: number) => void): void {
  const key = useRouteKey();
  const onSwitched = useEffectEvent(listener);

  useEffect(
    () =>
      usePlayerStore.subscribe((family, earlier) => {
        const childId = selectedPlayerId(family);
        if (childId === null || childId === selectedPlayerId(earlier)) return;
        // A screen that is being left hears of the next one's child, which is none of its business.
        const inView = useHistory.getState().visits.at(-1);
        if (inView?.keys.includes(key) && inView.childId === undefined) onSwitched(childId);
      }),
    [key],
  );
}

/** Selects the child that a link is about. The screens already open go on acting for theirs. */
export function selectLinkedChild(playerId: number | null): void {
  select(playerId);
}

/** To call for each screen that comes into view: it may be about a child, or have been left with one. */
export function selectChildInView(): void {
  const inView = useHistory.getState().visits.at(-1);
  if (inView) select(childInPath(inView.path) ?? inView.childId ?? null, inView);
}

/** As `selectLinkedChild`, for a child that the family has just added. */
export function selectNewChild(child: Player): void {
  keepOpenScreens();
  usePlayerStore.getState().setSelectedPlayer(child);
}

/** The header's switcher: every open screen follows. */
export function switchChild(child: Player): void {
  releaseChildren();
  usePlayerStore.getState().setSelectedPlayer(child);
}

function select(playerId: number | null, opened?: Visit): void {
  if (playerId === null || !hasRole(useAuthStore.getState().user?.tavmir_roles, 'guardian')) return;
  const family = usePlayerStore.getState();
  if (playerId === selectedPlayerId(family) || !canSelect(family, playerId)) return;
  keepOpenScreens(opened);
  selectStoredChild(playerId);
}

function keepOpenScreens(opened?: Visit): void {
  const selectedId = selectedPlayerId(usePlayerStore.getState());
  if (selectedId !== null) keepChildren(selectedId, opened);
}
