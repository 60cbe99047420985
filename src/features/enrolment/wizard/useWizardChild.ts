import { router } from 'expo-router';

import { useOnChildSwitched } from '@/shell/family/screenChild';
import { routes } from '@/shell/routes';
import { usePlayerStore } from '@/store/player.store';

/** The wizard's child. It leaves for the file of any other that the family switches to. */
export function useWizardChild(playerId: number, onSwitch: () => void) {
  const child = usePlayerStore((state) => state.players.find(({ id }) => id === playerId));

  useOnChildSwitched((childId) => {
    if (!child || childId === child.id) return;
    onSwitch();
    router.replace(routes.players.file(childId));
  });

  return child;
}
