import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { currentSession, hasSessionEnded, nowMs, type SessionIdentity } from '@/api-client';
import { onAppStateChange, untilForeground } from '@/platform/appState';
import { paymentsQuery } from '@/queries/payments';
import { subscriptionsQuery } from '@/queries/subscriptions';
import { invalidateKeys } from '@/ui';

import { pageRequestedAt } from './checkoutLinks';
import { isCheckoutConfirmed, paidChildId, type Records, withoutRenewals } from './returnRules';

export const POLL_INTERVAL_MS = 3000;
export const WAIT_LIMIT_MS = 45_000;
/** How long after it opened a page may still be paid, by a family that looked at the app meanwhile. */
const PAGE_LIFE_MS = 1_800_000;
/** In place of the moment of a return: however long before it the payment was made. */
const SINCE_OPENED = -Infinity;
export const EVERY_KEY: QueryKey = [];

/**
 * A return from a hosted page. `at` is in the phone's time, since the server's is unknown until its
 * first answer. The page's moment is in the server's: the phone's clock may be set right meanwhile.
 */
export type Return = { at: number; pageRequestedAt: number; session: SessionIdentity };

export function returnNow(): Return {
  return { at: Date.now(), pageRequestedAt: pageRequestedAt(), session: currentSession() };
}

/** The moment of the return in the server's time. */
const returnedAt = ({ at }: Return) => at + nowMs() - Date.now();

export function confirms(records: Records, since: Return): boolean {
  return isCheckoutConfirmed(records, returnedAt(since), since.pageRequestedAt);
}

export function childPaidFor(records: Records, since: Return): number | null {
  return paidChildId(records, returnedAt(since), since.pageRequestedAt);
}

export function hasArrived(queryClient: QueryClient, since: Return): boolean {
  const records = {
    payments: queryClient.getQueryData(paymentsQuery().queryKey),
    subscriptions: queryClient.getQueryData(subscriptionsQuery().queryKey),
  };
  return confirms(since.at === SINCE_OPENED ? withoutRenewals(records) : records, since);
}

/**
 * Looks for the payment from whatever screen the family has gone on to, which may still sell what was
 * just paid.
 */
export async function watchForPayment(
  queryClient: QueryClient,
  since: Return,
  isGivenUp = () => false,
): Promise<void> {
  const isOver = () => hasArrived(queryClient, since);
  for (let waited = 0; waited < WAIT_LIMIT_MS && !isOver(); waited += POLL_INTERVAL_MS) {
    await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS));
    if (hasSessionEnded(since.session) || isGivenUp()) return;
    if (isOver()) return invalidateKeys(queryClient, [EVERY_KEY]);
    // Another watch, or the screen, may have just asked.
    const staleTime = POLL_INTERVAL_MS / 2;
    void queryClient.prefetchQuery({ ...paymentsQuery(), staleTime });
    void queryClient.prefetchQuery({ ...subscriptionsQuery(), staleTime });
  }
}

/** A new one each time that the family leaves the app. */
let thisReturn = { isCancelled: false };

/**
 * Call it on a return by the cancel link. It ends what this return has begun: an earlier one may look
 * for another page's payment, and the next may find that this page was paid after all.
 */
export async function endLooking(): Promise<void> {
  // The link may arrive before the news that the app is back, which begins the looking.
  await untilForeground();
  thisReturn.isCancelled = true;
}

/**
 * Call it once a page has opened: the family may come back without the page's link, and more than
 * once before it pays.
 */
export function watchOnReturn(queryClient: QueryClient): void {
  const openedAt = Date.now();
  const opened = { ...returnNow(), at: SINCE_OPENED };
  // Nobody listens before the first page, so the last return may be the one that started the app.
  thisReturn = { isCancelled: false };
  const stop = onAppStateChange(async (isActive) => {
    if (!isActive) {
      thisReturn = { isCancelled: false };
      return;
    }
    if (hasSessionEnded(opened.session)) return stop();
    // What is known already was paid on another page.
    const since = hasArrived(queryClient, opened) ? returnNow() : opened;
    const ownReturn = thisReturn;
    await watchForPayment(queryClient, since, () => ownReturn.isCancelled);
    if (hasArrived(queryClient, since) || Date.now() - openedAt > PAGE_LIFE_MS) stop();
  });
}
