import { useEffect } from 'react';

import { esErrorTerminal } from '@/api-client';
import { onForeground } from '@/platform/appState';
import { useAuthStore } from '@/store/auth.store';
import { usePlayerStore } from '@/store/player.store';

import { esPerfilPendent } from '../consent/childStatus';
import { useIsGuardian } from '../roles';
import { refrescaElsMeusJugadors, requestMyPlayers } from './myPlayers';

const RETRY_MS = 6000;

async function loadPlayers(): Promise<void> {
  const playersBefore = usePlayerStore.getState().players;
  const players = await requestMyPlayers();
  const store = usePlayerStore.getState();
  // A slow answer may lack a child added meanwhile, or still have one that was removed.
  const hasNewerList = store.players.length > 0 && store.players !== playersBefore;
  if (players && !hasNewerList) store.setPlayers(players);
}

/** Keeps a family's children in the store. */
export function useFamilyPlayers(): void {
  // Not the whole user, which each token refresh replaces: children that the server refuses would
  // then be asked for without end.
  const session = useAuthStore((state) => state.identity);
  const roles = useAuthStore((state) => state.user?.tavmir_roles?.join());
  const isGuardian = useIsGuardian();
  const awaitsValidation = usePlayerStore((state) => state.players.some(esPerfilPendent));

  useEffect(() => {
    if (!isGuardian) return;
    let isStopped = false;
    let retry: ReturnType<typeof setTimeout> | undefined;

    // Given up, it would leave the child switcher empty until the next start.
    function load() {
      loadPlayers().catch((error: unknown) => {
        if (!isStopped && !esErrorTerminal(error)) retry = setTimeout(load, RETRY_MS);
      });
    }

    load();
    return () => {
      isStopped = true;
      clearTimeout(retry);
    };
  }, [session, roles, isGuardian]);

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
