import {
  notifyManager,
  type Query,
  type QueryClient,
  replaceEqualDeep,
} from '@tanstack/react-query';

import {
  currentSession,
  esErrorTerminal,
  hasSessionEnded,
  type SessionIdentity,
} from '@/api-client';

import { entriesInView, predates, presentMoment, reload } from './invalidateKeys';

const RELOAD_RETRY_MS = 6000;

/** What is to be written. */
type Call = {
  /** Calls with the same subject and row exclude each other, or go out in turn. */
  subject: unknown;
  row: unknown;
  /** The hook, or the opening of it, that makes the call. */
  sender: unknown;
  variables: unknown;
};

/** One write, from the tap until the screen shows what came of it. */
export type Flight<Data = unknown> = Call & {
  session: SessionIdentity;
  inViewWhenSent: ReadonlySet<Query>;
  answer: Promise<Data>;
  isSending: boolean;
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

  /** Those whose row is busy now. */
  const busy = () =>
    [...flights].filter(
      (flight) =>
        !hasSessionEnded(flight.session) &&
        (flight.isSending || (flight.outdated?.isBusy && oldEntries(flight).some(isOnScreen))),
    );

  const busyWith = ({ subject, row }: Call) =>
    busy().filter((flight) => flight.subject === subject && flight.row === row);

  /** The last one on its way for the same row. */
  const ahead = (call: Call) => busyWith(call).findLast((flight) => flight.isSending);

  return {
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    busy,

    isTaken: (call: Call) => busyWith(call).length > 0,

    /** It says once more what is on its way already: the second tap of a double tap. */
    isRepeated(call: Call) {
      const last = ahead(call);
      return last?.sender === call.sender && isEqual(last?.variables, call.variables);
    },

    /**
     * Sends a write once those of the same row that are on their way have been answered. On its own, a
     * change of mind can reach the server before what it corrects, which then stands.
     */
    takeOff<Data>(call: Call, send: () => Promise<Data>): Flight<Data> {
      const session = currentSession();
      async function request() {
        if (session !== currentSession()) throw new Error('The session has ended.');
        return throughCache(queryClient, send);
      }
      const inViewWhenSent = new Set(entriesInView(queryClient));
      const answer = ahead(call)?.answer.then(request, request) ?? request();
      const flight: Flight<Data> = { ...call, session, inViewWhenSent, answer, isSending: true };
      flights.add(flight);
      update();
      return flight;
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

function isEqual(one: unknown, other: unknown): boolean {
  return replaceEqualDeep(one, other) === one;
}

/** The cache hears of every failure, and opens the participation sheet for a missing consent. */
function throughCache<Data>(queryClient: QueryClient, mutationFn: () => Promise<Data>) {
  return queryClient.getMutationCache().build(queryClient, { mutationFn }).execute(undefined);
}
