import type { QueryClient } from '@tanstack/react-query';

import { authApi } from '@/api-client';
import { useAuthStore } from '@/store/auth.store';
import { usePlayerStore } from '@/store/player.store';
import { clearAuthImageCache, dismissAppDialogs, useAlertingMutation } from '@/ui';

import { reiniciaHistorialA } from './back/routeHistory';
import { routes } from './routes';

/**
 * Whenever an account leaves, by signing out or because its tokens were refused, everything loaded
 * for it goes too: the next account must never be served its payments, health data or roles.
 */
export function clearCachesWhenSessionEnds(queryClient: QueryClient): () => void {
  return useAuthStore.subscribe(({ identity }, previous) => {
    if (previous.identity === null || previous.identity === identity) return;
    void queryClient.cancelQueries();
    clearAuthImageCache();
    queryClient.clear();
    dismissAppDialogs();
    usePlayerStore.getState().setSwitcherOpen(false);
    reiniciaHistorialA(routes.root);
  });
}

/** It does not navigate: once the user is gone, the session guard leads to the public site. */
function signOutHere(): void {
  useAuthStore.getState().clearAuth();
  usePlayerStore.getState().clearPlayer();
}

async function tellServer(): Promise<void> {
  await authApi.logout().catch(() => {
    // Refused tokens end the session on the way, but only signing out forgets the selected child.
    if (!useAuthStore.getState().isAuthenticated) usePlayerStore.getState().clearPlayer();
  });
}

/** Signs out on this device whether or not the server can be told. */
export function useSignOut(): { logout: () => void; isLoggingOut: boolean } {
  const { mutate, isPending } = useAlertingMutation({
    mutationFn: tellServer,
    onAccepted: signOutHere,
  });

  return { logout: () => mutate(), isLoggingOut: isPending };
}
