/*
 * Holds three changes to a subscription: resuming it, dropping its pending change and cancelling
 * it. The first two are mutations that ask for confirmation, the third is a sheet form that
 * collects a reason. They all spread subscriptionChange, so they share one subject and use the
 * subscription's id as their row, and each invalidates the queries that its change makes stale.
 */
import {
  queryKeys,
  subscriptionsApi,
  type Subscription,
  type SubscriptionEndReason,
} from '@/api-client';
import { t } from '@/i18n';
import { useAlertingMutation, useSheetForm } from '@/ui';

import { endsAtOnce } from './subscriptionRules';

export const SUBSCRIPTION = 'subscription';

/** Whatever is done to a subscription waits until the list shows what was done to it before. */
export function subscriptionChange(id: number) {
  // Each hook is bound to one subscription, so the row is the same whatever the mutation is called
  // with.
  return { subject: SUBSCRIPTION, rowOf: () => id };
}

export function useResume({ id }: Subscription) {
  const { mutate, isPending } = useAlertingMutation({
    ...subscriptionChange(id),
    mutationFn: () => subscriptionsApi.resume(id),
    asks: {
      title: t('myPayments.resumeConfirmTitle'),
      message: t('myPayments.resumeConfirmBody'),
      confirmText: t('myPayments.resumeCta'),
    },
    invalidates: [queryKeys.subscriptions.list(), queryKeys.enrollments.unenrollCheck()],
    successAlert: {
      title: t('myPayments.resumeDoneTitle'),
      message: t('myPayments.resumeDoneBody'),
    },
    errorAlert: { serverMessage: false },
  });

  return { resume: () => mutate(), isPending };
}

export function useDropPendingChange({ id }: Subscription) {
  const { mutate, isBusy } = useAlertingMutation({
    ...subscriptionChange(id),
    mutationFn: () => subscriptionsApi.cancelPendingChange(id),
    asks: {
      title: t('changePlan.cancelPendingTitle'),
      message: t('changePlan.cancelPendingBody'),
      confirmText: t('changePlan.cancelPendingCta'),
    },
    invalidates: [queryKeys.subscriptions.list()],
    successAlert: {
      title: t('changePlan.cancelPendingDoneTitle'),
      message: t('changePlan.cancelPendingDoneBody'),
    },
    errorAlert: { serverMessage: false },
  });

  return { dropChange: () => mutate(), isBusy: isBusy(id) };
}

export type CancellationForm = { reason: SubscriptionEndReason | null };

/**
 * The success text depends on endsAtOnce: one wording for a cancellation that takes effect now,
 * another for the rest. More is invalidated than after a resume, since payments and player records
 * are loaded again too.
 */
export function useCancelSubscription(subscription: Subscription) {
  return useSheetForm<CancellationForm, Subscription>({
    ...subscriptionChange(subscription.id),
    blank: { reason: null },
    // The reason starts as null, and as long as it is null no cancel request is sent.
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
