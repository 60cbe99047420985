import { currentSession, hasSessionEnded, type AuthUser, type Player } from '@/api-client';
import { loadMyPlayers } from '@/shell/family/myPlayers';
import { routes } from '@/shell/routes';
import { useIntentStore } from '@/store/intent.store';
import { usePlayerStore } from '@/store/player.store';

/** Chooses the child to start with, and the screen that follows the form. */
export async function navigateAfterAuth(
  user: AuthUser,
  moveOnTo: (route: string) => void,
): Promise<void> {
  const session = currentSession();
  const earlierId = takeEarlierSelection();
  const children = user.tavmir_roles?.includes('guardian') ? await loadMyPlayers() : null;
  if (hasSessionEnded(session)) return;
  const child = children && adoptChildren(children, earlierId);
  moveOnTo(child ? afterAuthRoute(child.id) : routes.home);
}

/**
 * The child that an earlier session left selected may be another family's. It must not stay for an
 * app that is closed, and opened again, before these children have loaded.
 */
function takeEarlierSelection(): number {
  const { selectedPlayer, clearPlayer } = usePlayerStore.getState();
  clearPlayer();
  return Number(selectedPlayer?.id);
}

/** The earlier selection comes back only if it is one of these children. */
function adoptChildren(children: Player[], earlierId: number): Player | null {
  const store = usePlayerStore.getState();
  const child = children.find(({ id }) => Number(id) === earlierId) ?? children[0] ?? null;

  store.setPlayers(children);
  store.setSelectedPlayer(child);
  store.setPendingSwitcher(children.length > 1);
  return child;
}

/** The wizard for the activity that the family chose as a visitor, if it chose one. */
function afterAuthRoute(playerId: number): string {
  const activityId = useIntentStore.getState().consumePendingActivity();
  const { pendingSwitcher, setSwitcherActivity } = usePlayerStore.getState();
  if (pendingSwitcher) setSwitcherActivity(activityId);
  return activityId === null ? routes.home : routes.enroll(playerId, { activity_id: activityId });
}
