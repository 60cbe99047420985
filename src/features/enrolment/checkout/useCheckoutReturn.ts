import { type QueryClient, type QueryKey, useQuery, useQueryClient } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useEffect, useState } from 'react';

import { currentSession, hasSessionEnded, nowMs, type SessionIdentity } from '@/api-client';
import { useInvalidateEnrollment } from '@/queries/invalidation';
import { leagueGroupQuery } from '@/queries/leagueEnrollment';
import { paymentsQuery } from '@/queries/payments';
import { subscriptionsQuery } from '@/queries/subscriptions';
import { reiniciaHistorialA } from '@/shell/back';
import { useScreenChildId } from '@/shell/family/screenChild';
import { useTextParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { invalidateKeys } from '@/ui';

import { checkoutReturnState, isCheckoutConfirmed, shouldOfferLeagueGroup } from './returnRules';

const POLL_INTERVAL_MS = 3000;
const WAIT_LIMIT_MS = 45_000;
/** The back end enrols the child a moment after it has recorded the payment. */
const ENROLLMENT_LAG_MS = 4000;
const EVERY_KEY: QueryKey = [];

const [PAYMENTS, SUBSCRIPTIONS] = [paymentsQuery().queryKey, subscriptionsQuery().queryKey];

function hasArrived(queryClient: QueryClient, returnedAt: number): boolean {
  const records = {
    payments: queryClient.getQueryData(PAYMENTS),
    subscriptions: queryClient.getQueryData(SUBSCRIPTIONS),
  };
  return isCheckoutConfirmed(records, returnedAt);
}

/** A family that leaves before the payment is recorded looks for it among its payments. */
async function watchAfterLeaving(
  queryClient: QueryClient,
  returnedAt: number,
  session: SessionIdentity,
) {
  const isOver = () => hasArrived(queryClient, returnedAt);
  for (let waited = 0; waited < WAIT_LIMIT_MS && !isOver(); waited += POLL_INTERVAL_MS) {
    await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS));
    if (hasSessionEnded(session)) return;
    invalidateKeys(queryClient, isOver() ? [EVERY_KEY] : [PAYMENTS, SUBSCRIPTIONS]);
  }
}

/** Watches the family's records for the payment, from the return on. */
function useConfirmation(isExpected: boolean) {
  const queryClient = useQueryClient();
  const [returnedAt] = useState(nowMs);
  const [isSlow, setSlow] = useState(false);

  const watching = {
    enabled: isExpected,
    refetchInterval: () => !isSlow && !hasArrived(queryClient, returnedAt) && POLL_INTERVAL_MS,
  };
  const subscriptions = useQuery({ ...subscriptionsQuery(), ...watching }).data;
  const payments = useQuery({ ...paymentsQuery(), ...watching }).data;
  const isConfirmed = isExpected && isCheckoutConfirmed({ payments, subscriptions }, returnedAt);

  useEffect(() => {
    if (!isExpected) return;
    const session = currentSession();
    const limit = setTimeout(() => setSlow(true), WAIT_LIMIT_MS);
    return () => {
      clearTimeout(limit);
      void watchAfterLeaving(queryClient, returnedAt, session);
    };
  }, [isExpected, queryClient, returnedAt]);

  useEffect(() => {
    if (isConfirmed) invalidateKeys(queryClient, [EVERY_KEY]);
  }, [isConfirmed, queryClient]);

  return { isConfirmed, isSlow };
}

/** One return from a hosted page. */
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

  const childId = useScreenChildId() ?? 0;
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
