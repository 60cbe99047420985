import { useEffect } from 'react';

import { onForeground } from '@/platform/appState';
import { useAuthStore } from '@/store/auth.store';
import { usePlayerStore } from '@/store/player.store';

import { esPerfilPendent } from '../consent/childStatus';
import { useIsGuardian } from '../roles';
import { loadMyPlayers, refrescaElsMeusJugadors } from './myPlayers';

async function loadAndSelectFirst(): Promise<void> {
  const players = await loadMyPlayers();
  if (!players) return;

  const { selectedPlayer, setPlayers, setSelectedPlayer } = usePlayerStore.getState();
  setPlayers(players);
  if (!selectedPlayer && players[0]) setSelectedPlayer(players[0]);
}

/** Keeps a family's children in the store. */
export function useFamilyPlayers(): void {
  const user = useAuthStore((state) => state.user);
  const isGuardian = useIsGuardian();
  const awaitsValidation = usePlayerStore((state) => state.players.some(esPerfilPendent));

  useEffect(() => {
    if (user && isGuardian) void loadAndSelectFirst();
  }, [user, isGuardian]);

  useEffect(() => {
    if (!isGuardian || !awaitsValidation) return;
    return onForeground(() => void refrescaElsMeusJugadors());
  }, [isGuardian, awaitsValidation]);
}

/** A family held at the consent gate may have no children loaded: load them once it opens. */
export function useFillsEnObrirElPany(isConsentComplete: boolean | null | undefined): void {
  useEffect(() => {
    if (isConsentComplete === true && usePlayerStore.getState().players.length === 0) {
      void refrescaElsMeusJugadors();
    }
  }, [isConsentComplete]);
}
