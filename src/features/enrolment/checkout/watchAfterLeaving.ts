import type { QueryClient } from '@tanstack/react-query';

import { paymentsQuery } from '@/queries/payments';
import { subscriptionsQuery } from '@/queries/subscriptions';
import { invalidateKeys } from '@/ui';

import { EVERY_KEY, isCheckoutConfirmed, WAIT_LIMIT_MS } from './returnRules';
import { POLL_INTERVAL_MS } from './useTimedPoll';

/**
 * Goes on waiting once the family has left the return screen. It has gone to look at its payments,
 * where this one would be missing until something else reloads them.
 */
export function watchAfterLeaving(queryClient: QueryClient, returnedAt: number): void {
  const payments = paymentsQuery().queryKey;
  const subscriptions = subscriptionsQuery().queryKey;
  const isConfirmed = () =>
    isCheckoutConfirmed(
      {
        payments: queryClient.getQueryData(payments),
        subscriptions: queryClient.getQueryData(subscriptions),
      },
      returnedAt,
    );
  if (isConfirmed()) return;

  const poll = setInterval(() => {
    const hasArrived = isConfirmed();
    if (hasArrived) stop();
    invalidateKeys(queryClient, hasArrived ? [EVERY_KEY] : [payments, subscriptions]);
  }, POLL_INTERVAL_MS);
  const limit = setTimeout(stop, WAIT_LIMIT_MS);

  function stop() {
    clearInterval(poll);
    clearTimeout(limit);
  }
}
