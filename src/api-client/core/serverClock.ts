/**
 * The app's "now" is the server's, which may run on a forced test date. Every response
 * corrects it; until the first one it is the device's time.
 */

let skewMs = 0;
let offsetDays = 0;
const listeners = new Set<() => void>();

/** Takes the two clock headers of a response. An absent or unreadable value changes nothing. */
export function recordServerTime(nowText?: string | null, offsetText?: string | null): void {
  let changed = false;

  const serverMs = nowText ? Date.parse(nowText) : NaN;
  if (!Number.isNaN(serverMs)) {
    skewMs = serverMs - Date.now();
    changed = true;
  }

  const days = offsetText?.trim() ? Number(offsetText) : NaN;
  if (Number.isFinite(days) && days !== offsetDays) {
    offsetDays = days;
    changed = true;
  }

  if (changed) notifyListeners();
}

function notifyListeners(): void {
  for (const listener of listeners) {
    try {
      listener();
    } catch {
      // A broken listener must fail neither the others nor the request that moved the clock.
    }
  }
}

/** The day offset is not added here: on a forced date the server's time already carries it. */
export function nowMs(): number {
  return Date.now() + skewMs;
}

export function serverNow(): Date {
  return new Date(nowMs());
}

export function clockOffsetDays(): number {
  return offsetDays;
}

export function isClockForced(): boolean {
  return offsetDays !== 0;
}

export function subscribeServerClock(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
