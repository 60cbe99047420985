import { notifyManager, type Query, type QueryClient } from '@tanstack/react-query';

import { esErrorTerminal, hasSessionEnded, type SessionIdentity } from '@/api-client';

import { predates, presentMoment, reload } from './invalidateKeys';

const RELOAD_RETRY_MS = 6000;

/** One write, from the tap until the screen shows what came of it. */
export type Flight = {
  session: SessionIdentity;
  /** Flights with the same subject and row exclude each other. */
  subject: unknown;
  row: unknown;
  /** The hook, or the opening of it, that sent the write. */
  sender: unknown;
  isSending: boolean;
  answer?: Promise<unknown>;
  /** The entries that still show the row as it was before the write, since when, and whether that keeps it busy. */
  outdated?: { queries: Query[]; since: number; isBusy: boolean };
};

export type Flights = ReturnType<typeof createFlights>;

const flightsByClient = new WeakMap<QueryClient, Flights>();

/** They are kept beside the cache and not in a screen, which can be left and opened again meanwhile. */
export function flightsOf(queryClient: QueryClient): Flights {
  const flights = flightsByClient.get(queryClient) ?? createFlights(queryClient);
  flightsByClient.set(queryClient, flights);
  return flights;
}

export function isSameRow(a: Pick<Flight, 'subject' | 'row'>, b: Pick<Flight, 'subject' | 'row'>) {
  return a.subject === b.subject && a.row === b.row;
}

function createFlights(queryClient: QueryClient) {
  const cache = queryClient.getQueryCache();
  const flights = new Set<Flight>();
  const listeners = new Set<() => void>();
  let retry: ReturnType<typeof setTimeout> | undefined;

  function oldEntries({ outdated }: Flight): Query[] {
    if (!outdated) return [];
    return outdated.queries.filter(
      (query) => cache.get(query.queryHash) === query && predates(query, outdated.since),
    );
  }

  const isOnScreen = (query: Query) => query.isActive() && query.state.data !== undefined;

  function failedEntries(): Query[] {
    return [...flights]
      .flatMap(oldEntries)
      .filter(isOnScreen)
      .filter(({ state }) => state.fetchStatus === 'idle' && !esErrorTerminal(state.error));
  }

  function update() {
    for (const flight of flights) {
      if (!flight.isSending && oldEntries(flight).length === 0) flights.delete(flight);
    }
    // The cache does not try again for an entry that holds data, which would stay old, and its row busy.
    if (retry === undefined && failedEntries().length > 0) {
      retry = setTimeout(() => {
        retry = undefined;
        failedEntries().forEach(reload);
      }, RELOAD_RETRY_MS);
    }
    for (const listener of listeners) listener();
  }

  cache.subscribe(({ type }) => {
    // The cache also speaks while a screen is being drawn, when no other may be told to draw.
    if (flights.size > 0 && type !== 'observerResultsUpdated' && type !== 'observerOptionsUpdated')
      void Promise.resolve().then(update);
  });

  return {
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    /** Those whose row is busy now. */
    busy: () =>
      [...flights].filter(
        (flight) =>
          !hasSessionEnded(flight.session) &&
          (flight.isSending || (flight.outdated?.isBusy && oldEntries(flight).some(isOnScreen))),
      ),

    /**
     * Sends a write once those of the same row that are on their way have been answered. On its own, a
     * change of mind can reach the server before what it corrects, which then stands.
     */
    send<Data>(flight: Flight, request: () => Promise<Data>): Promise<Data> {
      const ahead = [...flights].findLast((other) => other.isSending && isSameRow(other, flight));
      const answer = ahead?.answer ? ahead.answer.then(request, request) : request();
      flight.answer = answer;
      flights.add(flight);
      update();
      return answer;
    },

    followUntilReloaded(flight: Flight, queries: Query[], isBusy: boolean) {
      flight.outdated = { queries, since: presentMoment(), isBusy };
    },

    land(flight: Flight) {
      // In turn with the cache's own news, so that no form sees the write over and its record still fresh.
      notifyManager.schedule(() => {
        flight.isSending = false;
        update();
      });
    },
  };
}
