import { useEffect, useState } from 'react';

import { getApiUrl } from '@/api-client';

const PROBE_TIMEOUT_MS = 60_000;
const PAUSE_MS = 60_000;
const FAILURES_BEFORE_TELLING = 3;
/** How `fetch` says, on each platform, that the request never left the device. */
const NETWORK_FAILURE = /Network request failed|Failed to fetch|^fetch failed/;

export type Outage = 'no-internet' | 'server-down';

/** Sent past the shared client: it needs no token, and must not start a refresh. */
async function probe(): Promise<'ok' | Outage> {
  const request = new AbortController();
  const timeout = setTimeout(() => request.abort(), PROBE_TIMEOUT_MS);
  try {
    const response = await fetch(getApiUrl('/health'), {
      signal: request.signal,
      credentials: 'omit',
    });
    return response.ok ? 'ok' : 'server-down';
  } catch (error) {
    const isOffline = error instanceof Error && NETWORK_FAILURE.test(error.message);
    return request.signal.aborted || isOffline ? 'no-internet' : 'server-down';
  } finally {
    clearTimeout(timeout);
  }
}

/** Probes the back end until it answers once, or until it has failed three times in a row. */
export function useHealthProbe(): { outage: Outage | null; retry: () => void } {
  const [outage, setOutage] = useState<Outage | null>(null);

  useEffect(() => {
    if (outage) return;
    let isStopped = false;
    let pause: ReturnType<typeof setTimeout> | undefined;

    async function attempt(number: number) {
      const result = await probe();
      if (isStopped || result === 'ok') return;
      if (number === FAILURES_BEFORE_TELLING) setOutage(result);
      else pause = setTimeout(() => void attempt(number + 1), PAUSE_MS);
    }

    void attempt(1);
    return () => {
      isStopped = true;
      clearTimeout(pause);
    };
  }, [outage]);

  return { outage, retry: () => setOutage(null) };
}
