import { router } from 'expo-router';

import { routes } from '@/shell/routes';
import { selectStoredChild } from '@/store/player.store';

/**
 * Opens a session, which speaks for the selected child. The file selects its own only once the
 * record has loaded, which may be long after the sessions.
 */
export function openSessionOf(playerId: number, sessionId: number, link?: { from: string }): void {
  selectStoredChild(playerId);
  router.push(routes.sessions.detail(sessionId, link));
}
