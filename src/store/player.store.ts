import { create } from 'zustand';

import type { Player } from '@/api-client';

import { openPersistedEntry } from './persistedEntry';

const STORAGE_KEY = 'tavmir-player';

type PersistedPlayerState = { selectedPlayer: Player | null };

type PlayerState = PersistedPlayerState & {
  players: Player[];
  /** The child that a link is about, until the family's children have loaded. */
  awaitedPlayerId: number | null;
  /** The switcher is to open as soon as the signed-in layout shows. */
  pendingSwitcher: boolean;
  switcherOpen: boolean;
  /** Until the switcher closes, it asks which child joins this activity. */
  switcherActivityId: number | null;
};

type PlayerStore = PlayerState & {
  setSelectedPlayer: (player: Player | null) => void;
  setPlayers: (players: Player[]) => void;
  setPendingSwitcher: (pending: boolean) => void;
  setSwitcherOpen: (open: boolean) => void;
  setSwitcherActivity: (activityId: number | null) => void;
  clearPlayer: () => void;
};

const NO_FAMILY: PlayerState = {
  selectedPlayer: null,
  players: [],
  awaitedPlayerId: null,
  pendingSwitcher: false,
  switcherOpen: false,
  switcherActivityId: null,
};

/** The family's children, and the one whose screens are shown. */
export const usePlayerStore = create<PlayerStore>()((set) => ({
  ...NO_FAMILY,
  setSelectedPlayer: (selectedPlayer) => set({ selectedPlayer, awaitedPlayerId: null }),
  setPlayers: (players) =>
    set(({ selectedPlayer, awaitedPlayerId }) => ({
      players,
      awaitedPlayerId: null,
      selectedPlayer: players.find(({ id }) => Number(id) === awaitedPlayerId) ?? selectedPlayer,
    })),
  setPendingSwitcher: (pendingSwitcher) => set({ pendingSwitcher }),
  setSwitcherOpen: (switcherOpen) =>
    set(switcherOpen ? { switcherOpen } : { switcherOpen, switcherActivityId: null }),
  setSwitcherActivity: (switcherActivityId) => set({ switcherActivityId }),
  clearPlayer: () => set(NO_FAMILY),
}));

export function selectedPlayerId({ awaitedPlayerId, selectedPlayer }: PlayerState): number | null {
  return awaitedPlayerId ?? (selectedPlayer && Number(selectedPlayer.id));
}

/** Anybody else's children cannot be selected, which only shows once the family's own have loaded. */
export function canSelect({ players }: PlayerState, playerId: number): boolean {
  return players.length === 0 || players.some(({ id }) => Number(id) === playerId);
}

export function selectStoredChild(playerId: number): void {
  usePlayerStore.setState(({ players, selectedPlayer }) => {
    const known = [selectedPlayer, ...players].find((child) => Number(child?.id) === playerId);
    return known ? { selectedPlayer: known, awaitedPlayerId: null } : { awaitedPlayerId: playerId };
  });
}

/** Carries a saved change over to the stored copies of a child, which no query refreshes. */
export function patchStoredChild(playerId: number, changes: Partial<Player>): void {
  const patch = (child: Player) =>
    Number(child.id) === playerId ? { ...child, ...changes } : child;
  usePlayerStore.setState(({ players, selectedPlayer }) => ({
    players: players.map(patch),
    selectedPlayer: selectedPlayer && patch(selectedPlayer),
  }));
}

export function removeStoredChild(playerId: number): void {
  usePlayerStore.setState(({ players, selectedPlayer }) => ({
    players: players.filter((child) => Number(child.id) !== playerId),
    selectedPlayer: Number(selectedPlayer?.id) === playerId ? null : selectedPlayer,
  }));
}

/**
 * Restores the selected child and stores every later change, until the result is called.
 * Nothing is written before the read ends, so the stored child wins over an early default choice.
 */
export function persistSelectedPlayer(): () => void {
  const entry = openPersistedEntry<PersistedPlayerState>(STORAGE_KEY);
  let hasBeenRead = false;

  const stopWriting = usePlayerStore.subscribe(({ selectedPlayer }) => {
    if (hasBeenRead) entry.write({ selectedPlayer });
  });

  void entry
    .read()
    .catch(() => null)
    .then((stored) => {
      hasBeenRead = true;
      const { selectedPlayer, setSelectedPlayer } = usePlayerStore.getState();
      const selection = stored?.selectedPlayer ?? selectedPlayer;
      if (selection) setSelectedPlayer(selection);
    });

  return stopWriting;
}
