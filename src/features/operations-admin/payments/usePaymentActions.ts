/*
 * Wraps the admin calls for payments and subscriptions in mutations that report their outcome and,
 * apart from the transfer, ask for confirmation first. Refund, injury discount and transfer
 * invalidate the payments key, so the list can load its new state; the season pause does not. The
 * refund and injury actions are gathered in one object for the rows, together with a check on
 * whether a transfer is running.
 */
import {
  adminPaymentsApi,
  adminSubscriptionsApi,
  queryKeys,
  type AdminPayment,
} from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { formatAmount } from '@/lib/money';
import { crossAlert, useAlertingMutation, useBusyRows } from '@/ui';

import { injuryDoneKey, injuryErrorKey, refundableCents } from './paymentRules';
import type { PaymentsPage } from './usePaymentsPage';

const EVERY_PAGE = queryKeys.adminM13.payments();
/**
 * The transfer mutation runs under this subject and the rows look up its busy state by the same
 * one. Two different strings would break that link.
 */
const HOLDER_TRANSFERS = 'holder transfer';

export type RowActions = ReturnType<typeof useRowActions>;

/** The screen holds these and not the rows, which a search or a turn of the page takes away. */
export function useRowActions({ payments }: PaymentsPage) {
  return {
    refund: useRefund(),
    // Its question names nobody.
    injury: useInjuryDiscount(payments.map(({ id }) => id)),
    isTransferring: useBusyRows(HOLDER_TRANSFERS),
  };
}

function useRefund() {
  // Formats what is left to return, not the full charge: of 3000 cents with 1000 already returned,
  // the question and the success alert both name 2000.
  const amountOf = (payment: AdminPayment) => formatAmount(refundableCents(payment));

  return useAlertingMutation({
    mutationFn: ({ id }: AdminPayment) => adminPaymentsApi.refund(id),
    asks: (payment) => ({
      title: t('adminPayments.refund'),
      message: t('adminPayments.refundConfirm', {
        amount: amountOf(payment),
        player: payment.player_name ?? '',
      }),
      confirmText: t('adminPayments.refund'),
      destructive: true,
    }),
    subject: 'refund',
    // Busy state goes by payment id, so a running refund blocks its own payment and not the other
    // rows.
    rowOf: ({ id }) => id,
    invalidates: [EVERY_PAGE],
    // Of the payment as it was sent: by now the row may say otherwise.
    successAlert: (_, payment) => ({
      title: t('adminPayments.refundDoneTitle'),
      message: t('adminPayments.refundDoneBody', { amount: amountOf(payment) }),
    }),
    errorAlert: { byStatus: PERHAPS_DONE, serverMessage: false },
  });
}

/**
 * Takes the ids of the rows in view because a press can land on a row that has just moved there.
 * When the rows change, the question is held back for a moment.
 */
function useInjuryDiscount(rowIds: number[]) {
  const title = t('adminPayments.injury.title');
  const discount = useAlertingMutation({
    mutationFn: (subscriptionId: number) => adminSubscriptionsApi.injuryDiscount(subscriptionId),
    asks: {
      title,
      message: t('adminPayments.injury.confirm'),
      confirmText: t('adminPayments.injury.apply'),
    },
    subject: 'injury discount',
    // The busy row is a subscription id, while rowIds lists payment ids: two payments of one
    // subscription are busy together.
    rowOf: (subscriptionId) => subscriptionId,
    rowIds,
    invalidates: [EVERY_PAGE],
    successAlert: ({ data }) => ({ title, message: t(injuryDoneKey(data)) }),
    errorAlert: (error) => ({ message: t(injuryErrorKey(error)) }),
  });

  function ask(payment: AdminPayment, subscriptionId: number) {
    // A paused subscription gets a warning in place of the question, and no request is sent.
    if (payment.subscription_paused_until) crossAlert(title, t('adminPayments.injury.pausedWarn'));
    else discount.mutate(subscriptionId);
  }

  return { ask, isBusy: discount.isBusy };
}

export function useHolderTransfer(subscriptionId: number, onSuccess: () => void) {
  return useAlertingMutation({
    mutationFn: (userId: number) => adminSubscriptionsApi.transferOwner(subscriptionId, userId),
    subject: HOLDER_TRANSFERS,
    // The mutation is called with the new holder's id, so the row has to come from the enclosing
    // subscriptionId.
    rowOf: () => subscriptionId,
    invalidates: [EVERY_PAGE],
    successAlert: {
      title: t('adminPayments.transfer.title'),
      message: t('adminPayments.transfer.done'),
    },
    onSuccess,
  });
}

/** The server only queues the pause, so there is nothing new to load yet. */
export function useSeasonPause() {
  return useAlertingMutation({
    mutationFn: adminSubscriptionsApi.pauseSeason,
    asks: {
      title: t('adminPayments.pauseSeason'),
      message: t('adminPayments.pauseConfirm'),
      confirmText: t('common.confirm'),
    },
    subject: 'season pause',
    successAlert: { title: t('adminPayments.title'), message: t('adminPayments.pauseDone') },
    errorAlert: { serverMessage: false },
  });
}
