import {
  CancelledError,
  MutationCache,
  QueryCache,
  QueryClient,
  type Query,
} from '@tanstack/react-query';

import {
  errorStatus,
  esErrorTerminal,
  faltaAutoritzacioDeParticipacio,
  missatgeDelServidor,
  playerIdDelConflicte,
} from '@/api-client';
import { useConfirmacioParticipacio } from '@/store/participation.store';
import { alertError, predatesLastWrite } from '@/ui';

const STALE_TIME_MS = 30_000;
const MAX_RETRIES = 3;
const MAX_RETRY_DELAY_MS = 15_000;
const REFETCH_DELAY_MS = 6000;
const MAX_AGE_MS = 300_000;

type FailedLoad = { queryKey: string; status: number | null; code: string | null };
type Options = { reporta?: (failure: FailedLoad) => void };
type LoadError = { code?: string; name?: string } | null | undefined;
type AnyQuery = Query<unknown, unknown>;

function wasCancelled(error: LoadError): boolean {
  return (
    error instanceof CancelledError ||
    error?.code === 'ERR_CANCELED' ||
    error?.name === 'CancelledError' ||
    error?.name === 'AbortError'
  );
}

/** A screen seen again after hours may show a session that has been cancelled since. */
function holdsData({ state }: AnyQuery): boolean {
  return state.data !== undefined && Date.now() - state.dataUpdatedAt < MAX_AGE_MS;
}

/**
 * The cache would set the query back to pending, which swaps a screen's error, and any form open
 * on it, for a spinner. The failure stands until the data comes.
 */
function retryInBackground(query: AnyQuery): void {
  const { status, error } = query.state;
  // Another failure comes back to the cache's handler.
  query.fetch().catch(() => {});
  query.setState({ status, error });
}

/** A screen left with nothing to show, or only old data, keeps trying for as long as it stays open. */
function createLoadFailureHandler({ reporta }: Options) {
  const awaitingRefetch = new Set<string>();

  return (error: LoadError, query: AnyQuery) => {
    if (wasCancelled(error) || holdsData(query) || esErrorTerminal(error)) return;

    reporta?.({
      queryKey: JSON.stringify(query.queryKey),
      status: errorStatus(error),
      code: error?.code ?? error?.name ?? null,
    });

    if (awaitingRefetch.has(query.queryHash)) return;
    awaitingRefetch.add(query.queryHash);
    setTimeout(() => {
      awaitingRefetch.delete(query.queryHash);
      if (query.isActive() && !holdsData(query)) retryInBackground(query);
    }, REFETCH_DELAY_MS);
  };
}

function askForMissingParticipation(error: unknown): void {
  const playerId = playerIdDelConflicte(error);
  if (!faltaAutoritzacioDeParticipacio(error) || playerId === null) return;
  const { confirmingId, obre } = useConfirmacioParticipacio.getState();
  const message = missatgeDelServidor(error);
  // A late refusal must not take a sibling's sheet, half filled, from under the finger.
  if (confirmingId === null || confirmingId === playerId) obre(playerId, message);
  else alertError(message ?? undefined);
}

/** The query cache, with the policy that every load and change shares. */
export function creaQueryClient(options: Options = {}): QueryClient {
  const isOld = (query: Query) => predatesLastWrite(queryClient, query);
  const queryClient: QueryClient = new QueryClient({
    queryCache: new QueryCache({ onError: createLoadFailureHandler(options) }),
    mutationCache: new MutationCache({ onError: askForMissingParticipation }),
    defaultOptions: {
      // Offline, a request fails and its screen says so. Left paused, it would spin for ever,
      // and a change could go out long after the user gave up on it.
      queries: {
        networkMode: 'always',
        staleTime: (query) => (isOld(query) ? 0 : STALE_TIME_MS),
        retry: (retries, error) => !esErrorTerminal(error) && retries < MAX_RETRIES,
        retryDelay: (retries) => Math.min(1000 * 2 ** retries, MAX_RETRY_DELAY_MS),
        refetchOnReconnect: 'always',
        // Also a query with a longer `staleTime` of its own. A screen that is seen again mounts anew.
        refetchOnMount: (query) => !isOld(query) || 'always',
      },
      mutations: { networkMode: 'always' },
    },
  });
  return queryClient;
}
