/*
 * Turns a payment into the texts that the rows and the detail sheet show, and gathers payments by
 * month. The functions keep no state and fetch nothing. The date and the kind each come from one
 * helper, so the list, the month groups and the sheet agree. A value that does not apply is left
 * empty, and the final filter of the details or the joining of the line leaves it out.
 */
import { unwrapList, type Payment } from '@/api-client';
import { t, tCode } from '@/i18n';
import { groupBy } from '@/lib/collections';
import { formatDate, formatMonthYear, monthKey } from '@/lib/dates';
import { collapseScheduleNames } from '@/lib/isoWeek';
import { formatEuros } from '@/lib/money';
import { joinWithDots } from '@/lib/text';

export type MonthGroup = { key: string; label: string; payments: Payment[] };

/**
 * A payment that has not been paid yet has a null paid_at, and then counts from its creation.
 */
export function paymentDate(payment: Payment): string {
  return payment.paid_at ?? payment.created_at;
}

function kindLabel(payment: Payment): string {
  return tCode('myPayments.kind', payment.kind, t('myPayments.kindFallback'));
}

/**
 * The empty text for no refund is what lets the line and the details skip it: 0 gives '', while
 * 1000 gives '10,00 €'.
 */
export function refundedAmount({ refunded_amount_cents: cents }: Payment): string {
  return cents > 0 ? formatEuros(cents) : '';
}

/** The server's order is kept: each month stands where its first payment does. */
export function groupByMonth(payments: Payment[]): MonthGroup[] {
  // Each map entry becomes a group, in the order in which its key first appeared. The day is added
  // because the key holds only year and month: '2025-03' becomes '2025-03-01' and reads 'Març
  // 2025'. An empty key skips the formatting and serves as an empty label.
  return Array.from(
    groupBy(payments, (payment) => monthKey(paymentDate(payment))),
    ([key, ofMonth]) => ({ key, label: key && formatMonthYear(`${key}-01`), payments: ofMonth }),
  );
}

/**
 * With `||`, an empty activity name falls back to the kind just as a missing one does.
 */
export function paymentTitle(payment: Payment): string {
  return payment.activity_name || kindLabel(payment);
}

/**
 * The second part depends on what paymentTitle shows. With an activity as the title, the kind is
 * still news; without one, the title is already the kind, so the plan is named instead. Activity
 * 'Club' with a session on 2025-03-08 gives 'Pagament únic · 08/03/2025'.
 */
export function paymentLine(payment: Payment): string {
  const amount = refundedAmount(payment);
  return joinWithDots(
    payment.player_name,
    payment.activity_name ? kindLabel(payment) : payment.plan_name,
    formatDate(payment.session_date || paymentDate(payment)),
    amount && t('myPayments.refundedOf', { amount }),
  );
}

export type PaymentDetail = [label: string, value: string | null | undefined];

/** The rows of a payment's sheet. */
export function paymentDetails(payment: Payment): PaymentDetail[] {
  // The order here is the order on the sheet. With neither an activity nor a plan, the concept and
  // the kind read the same.
  const details: PaymentDetail[] = [
    [
      t('myPayments.detail.concept'),
      payment.activity_name || payment.plan_name || kindLabel(payment),
    ],
    [t('myPayments.detail.kind'), kindLabel(payment)],
    [t('myPayments.detail.player'), payment.player_name],
    [t('myPayments.detail.amount'), formatEuros(payment.amount_cents)],
    [t('myPayments.detail.refunded'), refundedAmount(payment)],
    [t('myPayments.detail.status'), tCode('myPayments.status', payment.status)],
    [t('myPayments.detail.date'), formatDate(paymentDate(payment))],
    [t('myPayments.detail.sessionDate'), formatDate(payment.session_date)],
    ...purchaseDetails(payment),
  ];
  // Drops null, undefined and empty texts alike, so the entries above need no conditions of their
  // own.
  return details.filter(([, value]) => value);
}

/** What a payment bought. A single line item would only repeat the amount. */
export function purchaseDetails(payment: Payment): PaymentDetail[] {
  const items = unwrapList(payment.line_items);
  // One item gives no rows, two give two. The threshold is on the list's length, not on whether
  // the amounts differ.
  const itemized = items.length > 1 ? items : [];
  // 'Setmana 1 — Dl' and 'Setmana 1 — Dc' become 'Setmana 1 (2 dies)', while 'Dimarts 18:00' stays
  // as it is. Each result takes its own line within a single row.
  const groups = collapseScheduleNames(unwrapList(payment.schedule_names));
  return [
    [t('myPayments.detail.matricula'), tCode('myPayments.kind', payment.applied_matricula_type)],
    [t('myPayments.detail.leagueMode'), tCode('enroll.leagueModes', payment.league_mode)],
    [t('myPayments.detail.includes'), groups.join('\n')],
    ...itemized.map((item): PaymentDetail => [item.name, formatEuros(item.amount_cents)]),
  ];
}
