import {
  queryKeys,
  subscriptionsApi,
  type Subscription,
  type SubscriptionEndReason,
} from '@/api-client';
import { t } from '@/i18n';
import { crossConfirm, useAlertingMutation } from '@/ui';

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

  async function ask() {
    const confirmed = await crossConfirm({
      title: t('myPayments.resumeConfirmTitle'),
      message: t('myPayments.resumeConfirmBody'),
      confirmText: t('myPayments.resumeCta'),
    });
    if (confirmed) mutate(id);
  }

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

  async function ask() {
    const confirmed = await crossConfirm({
      title: t('changePlan.cancelPendingTitle'),
      message: t('changePlan.cancelPendingBody'),
      confirmText: t('changePlan.cancelPendingCta'),
    });
    if (confirmed) mutate(id);
  }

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
