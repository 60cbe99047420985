import { create } from 'zustand';

import type { Player } from '@/api-client';

import { openPersistedEntry } from './persistedEntry';

const STORAGE_KEY = 'tavmir-player';

type PersistedPlayerState = { selectedPlayer: Player | null };

type PlayerState = PersistedPlayerState & {
  players: Player[];
  /** An empty list of `players` may only mean that none has loaded. */
  havePlayersLoaded: boolean;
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
  /** Brings the selected child up to date too. Without one, the first is selected. */
  setPlayers: (players: Player[]) => void;
  setPendingSwitcher: (pending: boolean) => void;
  setSwitcherOpen: (open: boolean) => void;
  setSwitcherActivity: (activityId: number | null) => void;
  clearPlayer: () => void;
};

const NO_FAMILY: PlayerState = {
  selectedPlayer: null,
  players: [],
  havePlayersLoaded: false,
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
    set((family) => {
      const loaded = (childId: number | null) => players.find(({ id }) => Number(id) === childId);
      return {
        players,
        havePlayersLoaded: true,
        awaitedPlayerId: null,
        selectedPlayer:
          loaded(selectedPlayerId(family)) ??
          loaded(Number(family.selectedPlayer?.id)) ??
          family.selectedPlayer ??
          players[0] ??
          null,
      };
    }),
  setPendingSwitcher: (pendingSwitcher) => set({ pendingSwitcher }),
  setSwitcherOpen: (switcherOpen) =>
    set(switcherOpen ? { switcherOpen } : { switcherOpen, switcherActivityId: null }),
  setSwitcherActivity: (switcherActivityId) => set({ switcherActivityId }),
  clearPlayer: () => set(NO_FAMILY),
}));

/** Null as well while only the child's id is known. */
export function selectedChild({ awaitedPlayerId, selectedPlayer }: PlayerState): Player | null {
  return awaitedPlayerId === null ? selectedPlayer : null;
}

export function selectedPlayerId({ awaitedPlayerId, selectedPlayer }: PlayerState): number | null {
  return awaitedPlayerId ?? (selectedPlayer && Number(selectedPlayer.id));
}

/** Anybody else's children cannot be selected, which only shows once the family's own have loaded. */
export function canSelect({ players, havePlayersLoaded }: PlayerState, playerId: number): boolean {
  return !havePlayersLoaded || players.some(({ id }) => Number(id) === playerId);
}

/** What the store knows of a child. */
export function storedChild({ players, selectedPlayer }: PlayerState, playerId: number | null) {
  return [selectedPlayer, ...players].find((child) => Number(child?.id) === playerId) ?? null;
}

export function selectStoredChild(playerId: number): void {
  usePlayerStore.setState((family) => {
    const selectedPlayer = storedChild(family, playerId);
    return selectedPlayer
      ? { selectedPlayer, awaitedPlayerId: null }
      : { awaitedPlayerId: playerId };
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

/** Of the others, the first is selected, as when the children load. */
export function removeStoredChild(playerId: number): void {
  usePlayerStore.setState(({ players, selectedPlayer }) => {
    const others = players.filter((child) => Number(child.id) !== playerId);
    const isSelected = Number(selectedPlayer?.id) === playerId;
    return { players: others, selectedPlayer: isSelected ? (others[0] ?? null) : selectedPlayer };
  });
}

/**
 * Restores the selected child and stores every later change, until the result is called.
 * Nothing is written before the read ends, so the stored child wins over an early default choice, but
 * not over one that a link or the family has made by then.
 */
export function persistSelectedPlayer(): () => void {
  const entry = openPersistedEntry<PersistedPlayerState>(STORAGE_KEY);
  let hasBeenRead = false;
  // By now the link that opens the app has selected its child.
  let isChosen = selectedPlayerId(usePlayerStore.getState()) !== null;

  const stopWriting = usePlayerStore.subscribe((family, earlier) => {
    const earlierId = selectedPlayerId(earlier);
    if (hasBeenRead) entry.write({ selectedPlayer: family.selectedPlayer });
    else if (selectedPlayerId(family) !== earlierId) {
      // The default takes nobody's place.
      isChosen ||= earlierId !== null || family.awaitedPlayerId !== null;
    }
  });

  void entry
    .read()
    .catch(() => null)
    .then((stored) => {
      hasBeenRead = true;
      const { selectedPlayer, awaitedPlayerId } = usePlayerStore.getState();
      // It stays selected if the child that a link is about turns out not to be the family's.
      const isWanted = !isChosen || awaitedPlayerId !== null;
      const selection = (isWanted && stored?.selectedPlayer) || selectedPlayer;
      if (selection) usePlayerStore.setState({ selectedPlayer: selection });
      if (awaitedPlayerId !== null) selectStoredChild(awaitedPlayerId);
    });

  return stopWriting;
}
