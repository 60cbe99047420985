import { useQueryClient } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';

import { errorStatus, paymentsApi, queryKeys, subscriptionsApi } from '@/api-client';
import { t } from '@/i18n';
import { untilForeground } from '@/platform/appState';
import { useAlertingMutation } from '@/ui';

import { checkoutReturnUrls, openCheckout } from '../checkout/checkoutLinks';
import { watchOnReturn } from '../checkout/paymentWatch';
import { enrollmentRequest, type Order } from './order';
import { isFreePlan, isLeaguePlan } from './planRules';

/** The children whose payment page is to open. A later visit to the wizard can still withdraw it. */
const awaitingPage = new Set<number>();

/** For a choice made before the answer: the page would charge what is no longer on screen. */
export function withdrawOrder(playerId: number): void {
  awaitingPage.delete(playerId);
}

/**
 * Tells whether a payment page has opened. A paid order whose page did not open has failed, since the
 * family has had no way to pay it, unless it was withdrawn.
 */
async function submit(order: Order): Promise<boolean> {
  const returnUrls = checkoutReturnUrls({ league: isLeaguePlan(order.plan) });
  const { way, body } = enrollmentRequest(order, returnUrls);
  if (way === 'free') {
    await subscriptionsApi.free(body);
    return false;
  }
  awaitingPage.add(order.playerId);
  const { data } = await (way === 'payment'
    ? paymentsApi.checkout(body)
    : subscriptionsApi.checkout(body));
  // Nothing opens in the background, and a notification may bring the family back to something else.
  await untilForeground();
  if (!awaitingPage.has(order.playerId)) return false;
  await openCheckout(data?.url);
  return true;
}

function staleKeys({ plan, playerId }: Order) {
  const billing = [queryKeys.subscriptions.list(), queryKeys.payments.list()];
  if (!isFreePlan(plan)) return billing;
  return [
    ...billing,
    queryKeys.players.record(playerId),
    queryKeys.enrollments.eligible(playerId),
    queryKeys.sessions.list(),
    queryKeys.plans.list(playerId),
  ];
}

type Outcomes = { onEnrolled: () => void; onCheckoutOpened: () => void };

export function useSubmitOrder({ onEnrolled, onCheckoutOpened }: Outcomes) {
  const queryClient = useQueryClient();
  return useAlertingMutation({
    mutationFn: submit,
    subject: 'order',
    rowOf: ({ playerId }) => playerId,
    // A checkout changes nothing until it is paid.
    busy: ({ plan }) => (isFreePlan(plan) ? 'untilReloaded' : 'untilAnswered'),
    opening: useIsFocused(),
    invalidates: (_, order) => staleKeys(order),
    lateSuccessAlert: (_, { plan }) =>
      isFreePlan(plan) && { title: plan.name, message: t('checkoutReturn.confirmedBody') },
    deferToParticipationSheet: true,
    errorAlert: (error) => ({
      fallback: errorStatus(error) === 409 ? 'enroll.alreadyEnrolled' : 'common.errorGeneric',
    }),
    onAccepted: (isPageOpen) => isPageOpen && watchOnReturn(queryClient),
    onSuccess(isPageOpen, { plan }) {
      if (isFreePlan(plan)) onEnrolled();
      else if (isPageOpen) onCheckoutOpened();
    },
  });
}
