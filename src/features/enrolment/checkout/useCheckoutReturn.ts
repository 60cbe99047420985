import { type QueryClient, type QueryKey, useQuery, useQueryClient } from '@tanstack/react-query';
import { router, useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';

import { currentSession, hasSessionEnded, nowMs, type SessionIdentity } from '@/api-client';
import { useInvalidateEnrollment } from '@/queries/invalidation';
import { leagueGroupQuery } from '@/queries/leagueEnrollment';
import { paymentsQuery } from '@/queries/payments';
import { subscriptionsQuery } from '@/queries/subscriptions';
import { reiniciaHistorialA } from '@/shell/back';
import { useTextParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { usePlayerStore } from '@/store/player.store';
import { invalidateKeys } from '@/ui';

import { checkoutReturnState, isCheckoutConfirmed, shouldOfferLeagueGroup } from './returnRules';
import { POLL_INTERVAL_MS, useTimedPoll } from './useTimedPoll';

const WAIT_LIMIT_MS = 45_000;
/** The back end enrols the child a moment after it has recorded the payment. */
const ENROLLMENT_LAG_MS = 4000;
const EVERY_KEY: QueryKey = [];

/** A family that leaves before the payment is recorded looks for it among its payments. */
async function watchAfterLeaving(
  queryClient: QueryClient,
  returnedAt: number,
  session: SessionIdentity,
) {
  const [payments, subscriptions] = [paymentsQuery().queryKey, subscriptionsQuery().queryKey];
  const hasArrived = () =>
    isCheckoutConfirmed(
      {
        payments: queryClient.getQueryData(payments),
        subscriptions: queryClient.getQueryData(subscriptions),
      },
      returnedAt,
    );

  for (let waited = 0; waited < WAIT_LIMIT_MS && !hasArrived(); waited += POLL_INTERVAL_MS) {
    await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS));
    if (hasSessionEnded(session)) return;
    invalidateKeys(queryClient, hasArrived() ? [EVERY_KEY] : [payments, subscriptions]);
  }
}

/** Watches the family's records for the payment. Each focus starts anew. */
function useConfirmation(isExpected: boolean) {
  const queryClient = useQueryClient();
  const { start, stop, refetchInterval, hasTimedOut } = useTimedPoll(WAIT_LIMIT_MS);
  const [focusedAt, setFocusedAt] = useState(nowMs);
  const [isVisiting, setVisiting] = useState(false);

  useFocusEffect(
    useCallback(() => {
      const [now, session] = [nowMs(), currentSession()];
      setFocusedAt(now);
      setVisiting(true);
      if (isExpected) start();
      return () => {
        setVisiting(false);
        stop();
        if (isExpected) void watchAfterLeaving(queryClient, now, session);
      };
    }, [isExpected, start, stop, queryClient]),
  );

  const watching = { enabled: isExpected, refetchInterval };
  const subscriptions = useQuery({ ...subscriptionsQuery(), ...watching }).data;
  const payments = useQuery({ ...paymentsQuery(), ...watching }).data;
  const hasRecord = isExpected && isCheckoutConfirmed({ payments, subscriptions }, focusedAt);

  useEffect(() => {
    if (!hasRecord) return;
    stop();
    invalidateKeys(queryClient, [EVERY_KEY]);
  }, [hasRecord, queryClient, stop]);

  // Until a new visit has its own window, the last visit's payment must not show as this one's.
  return { isConfirmed: hasRecord && isVisiting, isSlow: hasTimedOut };
}

export function useCheckoutReturn() {
  const params = { cancel: useTextParam('cancel'), league: useTextParam('league') };
  const isCanceled = checkoutReturnState(params) === 'canceled';
  const { isConfirmed, isSlow } = useConfirmation(!isCanceled);
  const invalidateEnrollment = useInvalidateEnrollment();

  useEffect(() => invalidateEnrollment(), [invalidateEnrollment]);

  useEffect(() => {
    if (!isConfirmed) return;
    const timer = setTimeout(invalidateEnrollment, ENROLLMENT_LAG_MS);
    return () => clearTimeout(timer);
  }, [isConfirmed, invalidateEnrollment]);

  const childId = usePlayerStore((state) => state.selectedPlayer?.id ?? 0);
  const leagueGroup = useQuery({
    ...leagueGroupQuery(childId),
    enabled: isConfirmed && params.league === '1' && childId > 0,
  });

  function goToPayments() {
    invalidateEnrollment();
    reiniciaHistorialA(routes.account.home);
    router.replace(routes.account.payments);
  }

  return {
    isCanceled,
    isConfirmed,
    isSlow,
    offersLeagueGroup: shouldOfferLeagueGroup(params, leagueGroup.data),
    goToPayments,
    goToLeagueGroup: () => router.replace(routes.league.group),
  };
}
