import {
  queryKeys,
  subscriptionsApi,
  type Subscription,
  type SubscriptionEndReason,
} from '@/api-client';
import { t } from '@/i18n';
import { useAlertingMutation } from '@/ui';

import { askFirst } from './askFirst';
import { endsAtOnce } from './subscriptionRules';

export function useResume({ id }: Subscription) {
  const { mutate, isPending } = useAlertingMutation({
    mutationFn: subscriptionsApi.resume,
    invalidates: [queryKeys.subscriptions.list(), queryKeys.enrollments.unenrollCheck()],
    successAlert: {
      title: t('myPayments.resumeDoneTitle'),
      message: t('myPayments.resumeDoneBody'),
    },
    errorAlert: { serverMessage: false },
  });

  const ask = () =>
    askFirst(
      t('myPayments.resumeConfirmTitle'),
      t('myPayments.resumeConfirmBody'),
      t('myPayments.resumeCta'),
      () => mutate(id),
    );
  return { ask, isPending };
}

export function useDropPendingChange({ id }: Subscription) {
  const { mutate, isPending } = useAlertingMutation({
    mutationFn: subscriptionsApi.cancelPendingChange,
    invalidates: [queryKeys.subscriptions.list()],
    successAlert: {
      title: t('changePlan.cancelPendingDoneTitle'),
      message: t('changePlan.cancelPendingDoneBody'),
    },
    errorAlert: { serverMessage: false },
  });

  const ask = () =>
    askFirst(
      t('changePlan.cancelPendingTitle'),
      t('changePlan.cancelPendingBody'),
      t('changePlan.cancelPendingCta'),
      () => mutate(id),
    );
  return { ask, isPending };
}

export function useCancelSubscription(subscription: Subscription, onCancelled: () => void) {
  return useAlertingMutation({
    mutationFn: (reason: SubscriptionEndReason) => subscriptionsApi.cancel(subscription.id, reason),
    invalidates: [
      queryKeys.subscriptions.list(),
      queryKeys.payments.list(),
      queryKeys.players.record(),
      queryKeys.enrollments.unenrollCheck(),
    ],
    successAlert: {
      title: t('myPayments.cancelDoneTitle'),
      message: t(
        endsAtOnce(subscription) ? 'myPayments.cancelDoneNowBody' : 'myPayments.cancelDoneBody',
      ),
    },
    errorAlert: { bareText: false },
    onSuccess: onCancelled,
  });
}
