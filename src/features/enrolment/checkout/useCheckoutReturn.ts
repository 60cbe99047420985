/*
 * Drives the screen that follows a hosted checkout page. Unless the return was canceled, the inner
 * hook polls subscriptions and payments until a record confirms the checkout or the wait runs out.
 * The outer hook turns that into refreshed enrolment data, a league group lookup, and the flags
 * and exits the screen uses.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useEffect, useState } from 'react';

import { useInvalidateEnrollment } from '@/queries/invalidation';
import { leagueGroupQuery } from '@/queries/leagueEnrollment';
import { paymentsQuery } from '@/queries/payments';
import { subscriptionsQuery } from '@/queries/subscriptions';
import { reiniciaHistorialA } from '@/shell/back';
import { chooseChild, useScreenChildId } from '@/shell/family/screenChild';
import { useTextParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { invalidateKeys } from '@/ui';

import {
  childPaidFor,
  confirms,
  endLooking,
  EVERY_KEY,
  hasArrived,
  POLL_INTERVAL_MS,
  returnNow,
  WAIT_LIMIT_MS,
  watchForPayment,
} from './paymentWatch';
import { checkoutReturnState, shouldOfferLeagueGroup } from './returnRules';

/** The back end enrols the child a moment after it has recorded the payment. */
const ENROLLMENT_LAG_MS = 4000;

/** Watches the family's records for the payment, from the return on. */
function useConfirmation(isExpected: boolean) {
  const queryClient = useQueryClient();
  // Fixed at the first render, so that later renders and the watch after leaving all measure from
  // the same return.
  const [since] = useState(returnNow);
  const [isSlow, setSlow] = useState(false);

  const watching = {
    enabled: isExpected,
    // A function, so both queries stop polling as soon as the payment is in the cache or the wait
    // turns slow.
    refetchInterval: () => !isSlow && !hasArrived(queryClient, since) && POLL_INTERVAL_MS,
  };
  const subscriptions = useQuery({ ...subscriptionsQuery(), ...watching }).data;
  const payments = useQuery({ ...paymentsQuery(), ...watching }).data;
  const isConfirmed = isExpected && confirms({ payments, subscriptions }, since);

  useEffect(() => {
    if (!isExpected) return;
    const limit = setTimeout(() => setSlow(true), WAIT_LIMIT_MS);
    // Leaving ends the time limit but not the wait: the watch goes on outside the component, from
    // the same moment.
    return () => {
      clearTimeout(limit);
      void watchForPayment(queryClient, since);
    };
  }, [isExpected, queryClient, since]);

  useEffect(() => {
    if (isConfirmed) invalidateKeys(queryClient, [EVERY_KEY]);
  }, [isConfirmed, queryClient]);

  return { isConfirmed, isSlow, paidChildId: childPaidFor({ payments, subscriptions }, since) };
}

/** One return from a hosted page. */
export function useCheckoutReturn() {
  const params = { cancel: useTextParam('cancel'), league: useTextParam('league') };
  const isCanceled = checkoutReturnState(params) === 'canceled';
  const { isConfirmed, isSlow, paidChildId } = useConfirmation(!isCanceled);
  const invalidateEnrollment = useInvalidateEnrollment();

  useEffect(() => invalidateEnrollment(), [invalidateEnrollment]);
  // The void keeps the effect from returning a value, which React would take for a cleanup.
  useEffect(() => void (isCanceled && endLooking()), [isCanceled]);

  // Confirmation can precede the enrolment, so the data is reloaded once more after the lag.
  useEffect(() => {
    if (!isConfirmed) return;
    const timer = setTimeout(invalidateEnrollment, ENROLLMENT_LAG_MS);
    return () => clearTimeout(timer);
  }, [isConfirmed, invalidateEnrollment]);

  // Zero stands for no child and keeps the query below disabled.
  const childId = useScreenChildId(paidChildId) ?? 0;
  const leagueGroup = useQuery({
    ...leagueGroupQuery(childId),
    enabled: isConfirmed && params.league === '1' && childId > 0,
  });

  function goToPayments() {
    invalidateEnrollment();
    reiniciaHistorialA(routes.account.home);
    router.replace(routes.account.payments);
  }

  // The route carries no child, so the choice must be made before navigating.
  function goToLeagueGroup() {
    chooseChild(childId);
    router.replace(routes.league.group);
  }

  return {
    isCanceled,
    isConfirmed,
    isSlow,
    offersLeagueGroup: shouldOfferLeagueGroup(params, leagueGroup.data),
    goToPayments,
    goToLeagueGroup,
  };
}
