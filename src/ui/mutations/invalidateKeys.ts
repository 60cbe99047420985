import type { Query, QueryCacheNotifyEvent, QueryClient, QueryKey } from '@tanstack/react-query';

/** The moments at which an entry was last outdated, began to load, and began the load that it shows. */
type Timeline = { outdatedAt: number; loadingSince: number; shownAsOf: number };

const timelines = new WeakMap<Query, Timeline>();
const watchedClients = new WeakSet<QueryClient>();
const lastWrites = new WeakMap<QueryClient, number>();

let moment = 0;
let isMomentOver = true;

/** One run of code is one moment, so that two keys that begin the same entry reload it once. */
export function presentMoment(): number {
  if (isMomentOver) {
    isMomentOver = false;
    moment += 1;
    void Promise.resolve().then(() => (isMomentOver = true));
  }
  return moment;
}

function timelineOf(query: Query): Timeline {
  const timeline = timelines.get(query) ?? { outdatedAt: 0, loadingSince: 0, shownAsOf: 0 };
  timelines.set(query, timeline);
  return timeline;
}

/** What the entry holds was asked for before that moment. */
export function predates(query: Query, then: number): boolean {
  return timelineOf(query).shownAsOf < then;
}

/**
 * As `outdate`, for a write. It names what its own screen shows of it, and by the answer the user may
 * look at another, so what has come into view since it was sent reloads too.
 */
export function outdateByWrite(
  queryClient: QueryClient,
  keys: readonly QueryKey[],
  inViewWhenSent: ReadonlySet<Query>,
): Query[] {
  lastWrites.set(queryClient, presentMoment());
  const cameIntoView = entriesInView(queryClient).filter((query) => !inViewWhenSent.has(query));
  return outdate(queryClient, [...keys, ...cameIntoView.map(({ queryKey }) => queryKey)]);
}

export function entriesInView(queryClient: QueryClient): Query[] {
  return queryClient.getQueryCache().findAll({ type: 'active' });
}

/** What was loaded before the last write is not shown again as it was: it may be changed too. */
export function predatesLastWrite(queryClient: QueryClient, query: Query): boolean {
  return predates(query, lastWrites.get(queryClient) ?? 0);
}

/** Loads an entry again, unless a load is under way or no screen uses it. */
export function reload(query: Query): void {
  // A failure reaches the screen through the entry's own state.
  if (query.isActive() && query.state.fetchStatus === 'idle') query.fetch().catch(() => {});
}

function followLoads(event: QueryCacheNotifyEvent): void {
  if (event.type !== 'updated') return;
  const { query, action } = event;
  const timeline = timelineOf(query);

  if (action.type === 'fetch') timeline.loadingSince = presentMoment();
  else if (action.type === 'success' && action.manual) timeline.shownAsOf = presentMoment();
  else if (action.type === 'success' || action.type === 'error') {
    if (action.type === 'success') timeline.shownAsOf = timeline.loadingSince;
    if (timeline.loadingSince >= timeline.outdatedAt) return;
    query.invalidate();
    reload(query);
  }
}

/**
 * Marks stale every entry that one of the keys begins, and reloads those on screen.
 * A load under way is left to land and is followed by one more: were it discarded, steady writes on
 * a slow network would never let the screen move.
 */
export function invalidateKeys(queryClient: QueryClient, keys: readonly QueryKey[]): void {
  outdate(queryClient, keys);
}

/** As `invalidateKeys`, and gives the entries. */
function outdate(queryClient: QueryClient, keys: readonly QueryKey[]): Query[] {
  const cache = queryClient.getQueryCache();
  if (!watchedClients.has(queryClient)) {
    watchedClients.add(queryClient);
    cache.subscribe(followLoads);
  }

  const queries = keys.flatMap((queryKey) => cache.findAll({ queryKey }));
  for (const query of queries) {
    timelineOf(query).outdatedAt = presentMoment();
    query.invalidate();
    reload(query);
  }
  return queries;
}

/** Invalidates, and resolves when the entries on screen have reloaded or failed to. */
export function reloadKeys(queryClient: QueryClient, keys: readonly QueryKey[]): Promise<void> {
  const queries = outdate(queryClient, keys);
  const since = presentMoment();
  const isAwaited = (query: Query) =>
    query.isActive() && query.state.fetchStatus !== 'idle' && predates(query, since);

  return new Promise((resolve) => {
    const stop = queryClient.getQueryCache().subscribe(check);
    function check() {
      if (queries.some(isAwaited)) return;
      stop();
      resolve();
    }
    check();
  });
}
