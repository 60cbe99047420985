import { router, useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { routes } from '@/shell/routes';
import { usePlayerStore } from '@/store/player.store';

/**
 * Makes the wizard's child the selected one, and leaves for the file of any other that the family
 * selects. It acts only in focus, because wizards of earlier visits stay mounted.
 */
export function useWizardChild(playerId: number, onSwitch: () => void) {
  const child = usePlayerStore((state) => state.players.find(({ id }) => id === playerId));

  useFocusEffect(
    useCallback(() => {
      if (!child) return;
      const store = usePlayerStore.getState();
      if (store.selectedPlayer?.id !== child.id) store.setSelectedPlayer(child);

      return usePlayerStore.subscribe(({ selectedPlayer }, earlier) => {
        const selectedId = selectedPlayer?.id ?? child.id;
        if (selectedId === child.id || selectedId === earlier.selectedPlayer?.id) return;
        onSwitch();
        router.replace(routes.players.file(selectedId));
      });
    }, [child, onSwitch]),
  );

  return child;
}
