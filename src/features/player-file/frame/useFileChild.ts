import { useQuery } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { esErrorTerminal, type PlayerDetail } from '@/api-client';
import { playerFrameQuery } from '@/queries/players';
import { parseId } from '@/shell/routeParams';
import { usePlayerStore } from '@/store/player.store';

import { perfilDeRecanvi } from './perfilDeRecanvi';

/** Loads the child whose file is open and, when it is the family's own, selects it. */
export function useFileChild(idUrl: string | null) {
  const playerId = parseId(idUrl);
  const seleccionatId = usePlayerStore((state) => state.selectedPlayer?.id);
  const { data, error, isFetchedAfterMount } = useQuery({
    ...playerFrameQuery(playerId ?? 0),
    enabled: playerId !== null,
    // The user waits on a failure to be sent elsewhere.
    retry: false,
    refetchOnMount: 'always',
  });

  // A file that is open stays through a lost connection, and closes only when it is refused.
  const haFallat = isFetchedAfterMount && error !== null && (!data || esErrorTerminal(error));

  // What an earlier visit left in the cache may be older than the record that the store holds.
  const isLoaded = isFetchedAfterMount && !haFallat && Number(data?.id) === playerId;
  useSelectWhileFocused(isLoaded ? data : undefined);

  return { child: data, fallbackId: perfilDeRecanvi({ idUrl, haFallat, seleccionatId }) };
}

function useSelectWhileFocused(child: PlayerDetail | undefined): void {
  const isUnselectedSibling = usePlayerStore(({ players, selectedPlayer }) => {
    const isChild = (player: { id: number } | null) => Number(player?.id) === Number(child?.id);
    return players.some(isChild) && !isChild(selectedPlayer);
  });

  useFocusEffect(
    useCallback(() => {
      if (!child || !isUnselectedSibling) return;
      // The switcher selects a sibling just before the route changes. Waiting a tick lets this
      // file lose the focus first, so that it does not take the selection back on its way out.
      const timer = setTimeout(() => usePlayerStore.getState().setSelectedPlayer(child));
      return () => clearTimeout(timer);
    }, [child, isUnselectedSibling]),
  );
}
