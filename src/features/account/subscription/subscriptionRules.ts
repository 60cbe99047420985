import type { Subscription } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { formatAmount, formatEuros } from '@/lib/money';
import { joinWithDots } from '@/lib/text';

const IN_ORDER_STATUSES = ['active', 'trialing', 'paused'];
const OVERDUE_STATUSES = ['past_due', 'unpaid'];
const CHANGEABLE_STATUSES = ['active', 'trialing'];

/** A subscription can be "active" and overdue at once. */
export function isSubscriptionOverdue({ status, failed_payment_count }: Subscription): boolean {
  return OVERDUE_STATUSES.includes(status) || (failed_payment_count ?? 0) > 0;
}

export function isSubscriptionInOrder(subscription: Subscription): boolean {
  return IN_ORDER_STATUSES.includes(subscription.status) && !isSubscriptionOverdue(subscription);
}

function isMonthly(subscription: Subscription): boolean {
  return subscription.plan_price?.billing_interval === 'month';
}

/** Which rows, banners and actions a subscription's detail shows. */
export function detailElements(subscription: Subscription) {
  const hasEnded = Boolean(subscription.ended_at);
  const isLeaving = Boolean(subscription.end_reason) && !hasEnded;
  const isRunning = !hasEnded && !isLeaving;
  const isManaged = subscription.managed_by_academy === true;

  return {
    nextCharge: isMonthly(subscription) && isRunning,
    trial: subscription.status === 'trialing' && !isLeaving,
    pendingChange: subscription.pending_price_id != null && !hasEnded,
    scheduledCancellation: isLeaving,
    changePlan:
      isMonthly(subscription) && CHANGEABLE_STATUSES.includes(subscription.status) && !isManaged,
    managedNotice: isManaged && !hasEnded,
    cancel: !isManaged && isRunning,
  };
}

/** The subscriptions that the payment gateway does not bill have no paid period to wait for. */
export function endsAtOnce(subscription: Subscription): boolean {
  return subscription.ends_at_period_end === false;
}

/** The plan's full price: "45,00 €/mes" or "120,00 € · pagament únic". */
export function priceLine(subscription: Subscription): string {
  const amount = formatEuros(subscription.plan_price?.amount_cents);
  if (!amount) return '';
  return isMonthly(subscription)
    ? `${amount}${t('myPayments.monthly')}`
    : joinWithDots(amount, t('myPayments.oneTime'));
}

export function pendingChangeText({ pending_effective_date: date }: Subscription): string {
  return date
    ? t('changePlan.pendingWithDate', { date: formatDate(date) })
    : t('changePlan.pending');
}

/** An unknown price shows as a dash: a zero would promise a free plan. */
export function pendingTargetText(subscription: Subscription): string | null {
  const { pending_plan_name: plan, pending_amount_cents: cents } = subscription;
  return plan ? t('changePlan.pendingTarget', { plan, price: formatAmount(cents) || '—' }) : null;
}

/** Follows a text with the last day of the paid period, when there is one. */
export function withPeriodEnd(text: string, { current_period_end: end }: Subscription): string {
  return end ? `${text} (${formatDate(end)})` : text;
}
