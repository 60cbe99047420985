/*
 * Turns an admin payment and its related records into the texts, amounts and choices that the
 * payments screen, its sheets and its actions work with. The functions keep no state and send no
 * requests. Rules that guard an action answer with a neutral value when it is not possible, such
 * as 0 cents or a null subscription, and the rules for the injury discount's outcome give text
 * keys that the caller translates.
 */
import {
  errorStatus,
  type AdminPayment,
  type AdminPlayerGuardian,
  type EnrollmentTraceStep,
} from '@/api-client';
import {
  paymentDate,
  purchaseDetails,
  refundedAmount,
  type PaymentDetail,
} from '@/features/account';
import { t, tCode, type TextKey } from '@/i18n';
import { formatDate, formatDateTime } from '@/lib/dates';
import { formatEuros } from '@/lib/money';
import { fullName, joinFilled, joinWithDots } from '@/lib/text';
import type { SelectOption } from '@/ui';

export function conceptOf(payment: AdminPayment): string {
  // The || makes an empty plan name, and not just a missing one, fall back to the text for the
  // payment's kind.
  return payment.plan_name || tCode('myPayments.kind', payment.kind);
}

export function chargeLine(payment: AdminPayment): string {
  const refunded = refundedAmount(payment);
  return joinWithDots(
    formatEuros(payment.amount_cents),
    payment.status,
    formatDateTime(paymentDate(payment)),
    refunded && `${t('adminPayments.refunded')} ${refunded}`,
  );
}

export function payerLine(payment: AdminPayment): string {
  return joinWithDots(payment.player_name || payment.user_name, payment.user_email);
}

/** Why the family paid and the child got no place: empty when nobody knows, null when all went well. */
export function enrollFailure(payment: AdminPayment): string | null {
  // The payment's own failure wins over the subscription's. The date decides whether there was a
  // failure, and a date with no reason gives an empty string, so callers must test for null and
  // not for truthiness.
  if (payment.enroll_failed_at) return payment.enroll_failed_reason ?? '';
  if (payment.subscription_enroll_failed_at) return payment.subscription_enroll_failed_reason ?? '';
  return null;
}

/** What a refund would return: whatever has not been returned yet. */
export function refundableCents(payment: AdminPayment): number {
  // Pending, failed and refunded payments have nothing to return. Otherwise 3000 cents paid with
  // 1000 returned leave 2000, and the floor of 0 covers a refunded figure above the amount.
  if (payment.status !== 'succeeded' && payment.status !== 'partially_refunded') return 0;
  return Math.max(0, (payment.amount_cents ?? 0) - (payment.refunded_amount_cents ?? 0));
}

export function runningSubscriptionId(payment: AdminPayment): number | null {
  // Demands exactly true, so a missing flag counts as ended. The || null folds false, a missing id
  // and an id of 0 into one value for callers to test.
  return (payment.subscription_alive === true && payment.subscription_id) || null;
}

export function pendingInjuryLine({ injury_applied_at, next_charge_at }: AdminPayment): string {
  const applied = formatDate(injury_applied_at);
  return next_charge_at
    ? t('adminPayments.injury.pending', { applied, date: formatDate(next_charge_at) })
    : t('adminPayments.injury.pendingNoDate', { applied });
}

type InjuryAnswer = { replaced_pending_injury?: boolean | null } | null | undefined;

export function injuryDoneKey(answer: InjuryAnswer): TextKey {
  return answer?.replaced_pending_injury === true
    ? 'adminPayments.injury.doneReplaced'
    : 'adminPayments.injury.done';
}

export function injuryErrorKey(error: unknown): TextKey {
  const status = errorStatus(error);
  // A 409 is told as a paused subscription and a 400 as one that cannot take the discount; other
  // errors get the generic text.
  if (status === 409) return 'adminPayments.injury.pausedError';
  return status === 400 ? 'adminPayments.injury.invalidError' : 'common.errorGeneric';
}

/** A guardian without a card stays on offer: the server has the last word. */
export function holderOptions(
  guardians: readonly AdminPlayerGuardian[],
  holderId: AdminPayment['user_id'],
): SelectOption[] {
  // Ids become strings because select values are text; TransferSheet turns the pick back into a
  // number. Unless payment_method_saved is exactly true, the label gets a note about the missing
  // payment method.
  return guardians
    .filter((guardian) => guardian.user_id !== holderId)
    .map((guardian) => ({
      value: String(guardian.user_id),
      label: joinFilled(' ', [
        fullName(guardian),
        guardian.payment_method_saved !== true && t('adminPayments.transfer.noPm'),
      ]),
    }));
}

export function adminPaymentDetails(payment: AdminPayment): PaymentDetail[] {
  const details: PaymentDetail[] = [
    [t('myPayments.detail.concept'), conceptOf(payment)],
    [t('myPayments.detail.player'), payment.player_name],
    [t('adminPayments.holder'), joinWithDots(payment.user_name, payment.user_email)],
    [t('myPayments.detail.amount'), formatEuros(payment.amount_cents)],
    [t('myPayments.detail.refunded'), refundedAmount(payment)],
    [t('myPayments.detail.status'), payment.status],
    [t('myPayments.detail.date'), formatDate(paymentDate(payment))],
    ...purchaseDetails(payment),
  ];
  // Rows with an empty or missing value are dropped, those from purchaseDetails included.
  return details.filter(([, value]) => value);
}

export function traceLine({ at, source, schedule, detail }: EnrollmentTraceStep): string {
  return joinWithDots(
    formatDate(at),
    tCode('adminPayments.trace.source', source),
    schedule,
    detail,
  );
}
