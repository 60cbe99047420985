import {
  adminPaymentsApi,
  adminSubscriptionsApi,
  queryKeys,
  type AdminPayment,
} from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { formatAmount } from '@/lib/money';
import { crossAlert, crossConfirm, useAlertingMutation, useBusyRows } from '@/ui';

import { injuryDoneKey, injuryErrorKey, refundableCents } from './paymentRules';

const EVERY_PAGE = queryKeys.adminM13.payments();
const HOLDER_TRANSFERS = 'holder transfer';

export type RowActions = ReturnType<typeof useRowActions>;

/** The screen holds these and not the rows, which a search or a turn of the page takes away. */
export function useRowActions() {
  return {
    refund: useRefund(),
    injury: useInjuryDiscount(),
    isTransferring: useBusyRows(HOLDER_TRANSFERS),
  };
}

function useRefund() {
  // The amount travels with the call: by the time the answer comes, the row may say otherwise.
  const refund = useAlertingMutation({
    mutationFn: ({ id }: { id: number; amount: string }) => adminPaymentsApi.refund(id),
    subject: 'refund',
    rowOf: ({ id }) => id,
    invalidates: [EVERY_PAGE],
    successAlert: (_, { amount }) => ({
      title: t('adminPayments.refundDoneTitle'),
      message: t('adminPayments.refundDoneBody', { amount }),
    }),
    errorAlert: { byStatus: PERHAPS_DONE, serverMessage: false },
  });

  async function ask(payment: AdminPayment) {
    const amount = formatAmount(refundableCents(payment));
    const confirmed = await crossConfirm({
      title: t('adminPayments.refund'),
      message: t('adminPayments.refundConfirm', { amount, player: payment.player_name ?? '' }),
      confirmText: t('adminPayments.refund'),
      destructive: true,
    });
    if (confirmed) refund.mutate({ id: payment.id, amount });
  }

  return { ask, isBusy: refund.isBusy };
}

function useInjuryDiscount() {
  const title = t('adminPayments.injury.title');
  const discount = useAlertingMutation({
    mutationFn: (subscriptionId: number) => adminSubscriptionsApi.injuryDiscount(subscriptionId),
    subject: 'injury discount',
    rowOf: (subscriptionId) => subscriptionId,
    invalidates: [EVERY_PAGE],
    successAlert: ({ data }) => ({ title, message: t(injuryDoneKey(data)) }),
    errorAlert: (error) => ({ message: t(injuryErrorKey(error)) }),
  });

  async function ask(payment: AdminPayment, subscriptionId: number) {
    if (payment.subscription_paused_until) {
      crossAlert(title, t('adminPayments.injury.pausedWarn'));
      return;
    }
    const confirmed = await crossConfirm({
      title,
      message: t('adminPayments.injury.confirm'),
      confirmText: t('adminPayments.injury.apply'),
    });
    if (confirmed) discount.mutate(subscriptionId);
  }

  return { ask, isBusy: discount.isBusy };
}

export function useHolderTransfer(subscriptionId: number, onSuccess: () => void) {
  return useAlertingMutation({
    mutationFn: (userId: number) => adminSubscriptionsApi.transferOwner(subscriptionId, userId),
    subject: HOLDER_TRANSFERS,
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
  const pause = useAlertingMutation({
    mutationFn: adminSubscriptionsApi.pauseSeason,
    subject: 'season pause',
    successAlert: { title: t('adminPayments.title'), message: t('adminPayments.pauseDone') },
    errorAlert: { serverMessage: false },
  });

  async function ask() {
    const confirmed = await crossConfirm({
      title: t('adminPayments.pauseSeason'),
      message: t('adminPayments.pauseConfirm'),
      confirmText: t('common.confirm'),
    });
    if (confirmed) pause.mutate();
  }

  return { ask, isBusy: pause.isBusy() };
}
