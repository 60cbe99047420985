import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useEffect } from 'react';

import { pushService } from '@/platform/push';
import { invalidateKeys } from '@/ui';

import { interrupt } from '../back';
import { refrescaElsMeusJugadors } from '../family/myPlayers';
import { selectLinkedChild } from '../family/screenChild';
import {
  playerIdDeLaNotificacio,
  resolveNotificationScreen,
  type NotificationData,
} from './notificationRules';

function refreshValidatedPlayers(data: NotificationData | undefined): void {
  if (data?.type === 'player_validated') void refrescaElsMeusJugadors();
}

function openNotification(data: NotificationData | undefined): void {
  refreshValidatedPlayers(data);
  const route = resolveNotificationScreen(data);
  if (route === null) return;

  selectLinkedChild(playerIdDeLaNotificacio(data, route), route);
  interrupt();
  try {
    router.push(route);
  } catch {
    // The route is free text from the server; a bad one leaves the user where they are.
  }
}

/**
 * A notification tells of a change that loaded screens do not show yet. What already reloads,
 * because the app has come to the foreground, does so once.
 */
function reloadScreens(queryClient: QueryClient): void {
  const idle = queryClient.getQueryCache().findAll({ fetchStatus: 'idle' });
  invalidateKeys(
    queryClient,
    idle.map(({ queryKey }) => queryKey),
  );
}

export function useNotificationListeners(): void {
  const queryClient = useQueryClient();

  useEffect(
    () =>
      pushService()?.onTapped((data) => {
        reloadScreens(queryClient);
        openNotification(data);
      }),
    [queryClient],
  );
  useEffect(() => pushService()?.onReceived(refreshValidatedPlayers), []);
}
