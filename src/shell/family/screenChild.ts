import { currentSession, esErrorTerminal, hasSessionEnded, type Player } from '@/api-client';
import { useAuthStore } from '@/store/auth.store';
import {
  canSelect,
  selectedPlayerId,
  selectStoredChild,
  storedChild,
  usePlayerStore,
} from '@/store/player.store';

import {
  childOf,
  childOfTab,
  keepChildren,
  releaseChildren,
  releaseUninterrupted,
  rutaActual,
  useHistory,
} from '../back/routeHistory';
import { mateixaRuta } from '../back/routePaths';
import { useRouteKey } from '../back/screenTree';
import { hasRole } from '../roleRules';
import { routes } from '../routes';
import { requestMyPlayers } from './myPlayers';

const RETRY_MS = 6000;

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
  return usePlayerStore((family) => storedChild(family, id));
}

/** Selects one of the family's children. The screens already open go on acting for theirs. */
export function selectChild(playerId: number | null | undefined): void {
  const family = usePlayerStore.getState();
  const selectedId = selectedPlayerId(family);
  const roles = useAuthStore.getState().user?.tavmir_roles;
  if (playerId == null || playerId === selectedId || !hasRole(roles, 'guardian')) return;

  const isKnown = canSelect(family, playerId);
  // A parent who is on the staff opens other families' children too.
  if (!isKnown && hasRole(roles, ['coach', 'admin'])) return;
  if (selectedId !== null) keepChildren(selectedId);
  selectStoredChild(playerId);
  if (!isKnown) void lookForChild(playerId);
}

/** The other parent may have linked the child to the user since the children were loaded. */
async function lookForChild(playerId: number): Promise<void> {
  const session = currentSession();
  const isAwaited = () =>
    !hasSessionEnded(session) && usePlayerStore.getState().awaitedPlayerId === playerId;

  let players: Player[] | null = null;
  try {
    players = await requestMyPlayers();
  } catch (error) {
    // Given up, the screen just opened for the child would act for the one selected before.
    if (!esErrorTerminal(error)) {
      setTimeout(() => isAwaited() && void lookForChild(playerId), RETRY_MS);
      return;
    }
  }
  if (!isAwaited()) return;
  if (players?.length) usePlayerStore.getState().setPlayers(players);
  else usePlayerStore.setState({ awaitedPlayerId: null });
}

/** As `selectChild`, before opening a link that is about the child. */
export function selectLinkedChild(playerId: number | null, link: string): void {
  selectChild(playerId);
  // There is only one home: in view already, it does not open again.
  if (rutaActual() === routes.root && mateixaRuta(link, routes.root)) releaseChildren(routes.root);
}

/** As `selectChild`, before a button of the bar shows its tab as it was left. */
export function selectChildOfTab(tab: string): void {
  selectChild(childOfTab(tab));
}

/** As `selectChild`, for a choice of the user's own: every open screen follows, less what was interrupted. */
export function chooseChild(playerId: number): void {
  selectChild(playerId);
  if (selectedPlayerId(usePlayerStore.getState()) === playerId) releaseUninterrupted();
}

/** The header's switcher, also when it adds a child: every open screen follows. */
export function switchChild(child: Player): void {
  releaseChildren();
  usePlayerStore.getState().setSelectedPlayer(child);
}
