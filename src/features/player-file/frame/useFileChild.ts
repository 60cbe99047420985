import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { esErrorTerminal } from '@/api-client';
import { playerFrameQuery } from '@/queries/players';
import { parseId } from '@/shell/routeParams';
import { selectedPlayerId, usePlayerStore } from '@/store/player.store';

import { perfilDeRecanvi } from './perfilDeRecanvi';

/** A file that is open stays through a lost connection, and closes only when it is refused. */
function cannotBeShown({ data, error }: { data?: unknown; error: unknown }): boolean {
  return error !== null && (data === undefined || esErrorTerminal(error));
}

/** Loads the child whose file is open. */
export function useFileChild(idUrl: string | null) {
  const playerId = parseId(idUrl);
  const { data, error, isFetchedAfterMount } = useQuery({
    ...playerFrameQuery(playerId ?? 0),
    enabled: playerId !== null,
    // The user waits on a failure to be sent elsewhere.
    retry: false,
    refetchOnMount: 'always',
  });

  const haFallat = isFetchedAfterMount && cannotBeShown({ data, error });

  // Opening the file has selected its child, so the way out leads to the one selected before.
  const selectedId = usePlayerStore(selectedPlayerId);
  const [earlierId] = useState(selectedId);
  const seleccionatId = selectedId === playerId ? earlierId : selectedId;
  const fallbackId = perfilDeRecanvi({ idUrl, haFallat, seleccionatId });
  // Two files that both fail would send the user to each other for ever.
  const fallback = useQuery({ ...playerFrameQuery(fallbackId ?? 0), enabled: false });
  return { child: data, fallbackId: cannotBeShown(fallback) ? null : fallbackId };
}
