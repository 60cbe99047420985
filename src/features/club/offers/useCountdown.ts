import { useEffect, useReducer } from 'react';

import { nowMs } from '@/api-client';
import { twoDigits } from '@/lib/numbers';

const TICK_MS = 1000;

/** "2 h 5 min" from one hour up, and "9:07" below it. */
export function countdownLabel(remainingMs: number): string {
  if (remainingMs <= 0) return '';
  const seconds = Math.floor(remainingMs / 1000);
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor((seconds % 3600) / 60);
  if (hours > 0) return `${hours} h ${minutes} min`;
  return `${minutes}:${twoDigits(seconds % 60)}`;
}

/** The time left on the server's clock. Its component is drawn again every second. */
export function useCountdown(deadline: string | null | undefined) {
  const deadlineMs = Date.parse(deadline ?? '');
  const [, tick] = useReducer((ticks: number) => ticks + 1, 0);

  useEffect(() => {
    if (Number.isNaN(deadlineMs)) return;
    const timer = setInterval(tick, TICK_MS);
    return () => clearInterval(timer);
  }, [deadlineMs]);

  if (Number.isNaN(deadlineMs)) return { ms: 0, expired: false, label: '' };
  const ms = Math.max(0, deadlineMs - nowMs());
  return { ms, expired: ms === 0, label: countdownLabel(ms) };
}
