import {
  queryKeys,
  subscriptionsApi,
  type Subscription,
  type SubscriptionEndReason,
} from '@/api-client';
import { t } from '@/i18n';
import { crossConfirm, useAlertingMutation, useSheetForm } from '@/ui';

import { endsAtOnce } from './subscriptionRules';

export const SUBSCRIPTION = 'subscription';

/** Whatever is done to a subscription waits until the list shows what was done to it before. */
export function subscriptionChange(id: number) {
  return { subject: SUBSCRIPTION, rowOf: () => id };
}

export function useResume({ id }: Subscription) {
  const { mutate, isPending } = useAlertingMutation({
    ...subscriptionChange(id),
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
  const { mutate, isBusy } = useAlertingMutation({
    ...subscriptionChange(id),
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

  return { ask, isBusy: isBusy(id) };
}

export type CancellationForm = { reason: SubscriptionEndReason | null };

export function useCancelSubscription(subscription: Subscription) {
  return useSheetForm<CancellationForm, Subscription>({
    ...subscriptionChange(subscription.id),
    blank: { reason: null },
    mutationFn: async ({ form: { reason } }) =>
      reason && subscriptionsApi.cancel(subscription.id, reason),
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
  });
}
