/*
 * Gives the browser no push service, so callers must handle null.
 */
import type { PushService } from './push';

export function pushService(): PushService | null {
  return null;
}
