import { act } from '@testing-library/react-native';

import { usePlayerStore } from '@/store/player.store';

import type { App } from './startApp';

/** Selects another child and stays on the screen. The switcher itself would open the child's file. */
export async function switchChild(app: App, playerId: number) {
  const { players, setSelectedPlayer } = usePlayerStore.getState();
  await act(async () => setSelectedPlayer(players.find(({ id }) => id === playerId) ?? null));
  await app.settle();
}
