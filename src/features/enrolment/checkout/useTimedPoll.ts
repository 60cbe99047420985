import { useCallback, useEffect, useRef, useState } from 'react';

export const POLL_INTERVAL_MS = 3000;

type Phase = 'idle' | 'polling' | 'timedOut';

/**
 * A wait for the back end to learn what happened on a hosted page. Hand `refetchInterval` to the
 * queries that watch for it. `start` begins a new wait of `limitMs`, and `stop` ends it early.
 */
export function useTimedPoll(limitMs: number) {
  const [phase, setPhase] = useState<Phase>('idle');
  const limit = useRef<ReturnType<typeof setTimeout>>(undefined);

  const start = useCallback(() => {
    clearTimeout(limit.current);
    limit.current = setTimeout(() => setPhase('timedOut'), limitMs);
    setPhase('polling');
  }, [limitMs]);

  const stop = useCallback(() => {
    clearTimeout(limit.current);
    setPhase('idle');
  }, []);

  useEffect(() => () => clearTimeout(limit.current), []);

  const isPolling = phase === 'polling';
  return {
    isPolling,
    hasTimedOut: phase === 'timedOut',
    refetchInterval: isPolling ? POLL_INTERVAL_MS : (false as const),
    start,
    stop,
  };
}
