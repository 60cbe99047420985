import { useMutation, useQueryClient, type QueryClient } from '@tanstack/react-query';

import { authApi } from '@/api-client';
import { useAuthStore } from '@/store/auth.store';
import { useIntentStore } from '@/store/intent.store';
import { usePlayerStore } from '@/store/player.store';
import { clearAuthImageCache, dismissAppDialogs } from '@/ui';

import { forgetHistory, reiniciaHistorialA } from './routeHistory';
import { routes } from './routes';

/**
 * Whenever an account leaves, by signing out or because its tokens were refused, everything loaded
 * for it goes too: the next account must never be served its payments, health data or roles.
 */
export function clearCachesWhenSessionEnds(queryClient: QueryClient): () => void {
  return useAuthStore.subscribe(({ user }, { user: previousUser }) => {
    if (!previousUser || previousUser.user_id === user?.user_id) return;
    void queryClient.cancelQueries();
    abandonWrites(queryClient);
    clearAuthImageCache();
    queryClient.clear();
    dismissAppDialogs();
    useIntentStore.getState().consumePendingActivity();
    usePlayerStore.getState().setSwitcherOpen(false);
    forgetHistory();
    reiniciaHistorialA(routes.root);
  });
}

/** A write that succeeds after its account has left must not alert, navigate or open a checkout. */
function abandonWrites(queryClient: QueryClient): void {
  for (const write of queryClient.getMutationCache().findAll({ status: 'pending' })) {
    write.setOptions({ ...write.options, onSuccess: undefined });
  }
}

/** It does not navigate: once the user is gone, the session guard leads to the public site. */
async function endSession(queryClient: QueryClient): Promise<void> {
  await queryClient.cancelQueries();
  useAuthStore.getState().clearAuth();
  usePlayerStore.getState().clearPlayer();
}

/** Signs out on this device whether or not the server can be told. */
export function useSignOut(): { logout: () => void; isLoggingOut: boolean } {
  const queryClient = useQueryClient();
  const { mutate, isPending } = useMutation({
    mutationFn: () => authApi.logout(),
    onSettled: () => endSession(queryClient),
  });

  return { logout: () => mutate(), isLoggingOut: isPending };
}
