import { router } from 'expo-router';
import { useEffect } from 'react';

import { pushService } from '@/platform/push';
import { usePlayerStore } from '@/store/player.store';

import { refrescaElsMeusJugadors } from '../family/myPlayers';
import {
  playerIdDeLaNotificacio,
  resolveNotificationScreen,
  type NotificationData,
} from './notificationRules';

function refreshValidatedPlayers(data: NotificationData | undefined): void {
  if (data?.type === 'player_validated') void refrescaElsMeusJugadors();
}

function selectOwnChild(playerId: number | null): void {
  const { players, selectedPlayer, setSelectedPlayer } = usePlayerStore.getState();
  const child = players.find((player) => player.id === playerId);
  if (child && child.id !== selectedPlayer?.id) setSelectedPlayer(child);
}

function openNotification(data: NotificationData | undefined): void {
  refreshValidatedPlayers(data);
  const route = resolveNotificationScreen(data);
  if (route === null) return;

  selectOwnChild(playerIdDeLaNotificacio(data, route));
  try {
    router.push(route);
  } catch {
    // The route is free text from the server; a bad one leaves the user where they are.
  }
}

export function useNotificationListeners(): void {
  useEffect(() => pushService()?.onTapped(openNotification), []);
  useEffect(() => pushService()?.onReceived(refreshValidatedPlayers), []);
}
