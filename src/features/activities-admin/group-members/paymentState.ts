/*
 * Turns the payment data of an enrollment into what its row shows: one status, a colour and a line
 * of text for an entry. The order of `PAYMENT_STATES` decides which status wins, and
 * `mostPressing` reads it both to sum up and to find a colour.
 */
import type { PaymentOverviewEntry, PaymentStatusType, ScheduleEnrollment } from '@/api-client';
import { t, tCode, type TextKey } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { formatEuros } from '@/lib/money';
import { joinWithDots } from '@/lib/text';
import { T } from '@/ui';

/** The most pressing first. */
const PAYMENT_STATES: readonly { status: PaymentStatusType; color: string }[] = [
  { status: 'overdue', color: T.red },
  { status: 'pending', color: T.orange },
  { status: 'current', color: T.teal },
  { status: 'exempt', color: T.tSecondary },
  { status: 'granted', color: T.sProxima },
  { status: 'none', color: T.tTertiary },
];

const KIND_TEXTS: Partial<Record<string, TextKey>> = {
  subscription: 'admin.scheduleEdit.payKindSubscription',
  one_time: 'admin.scheduleEdit.payKindOneTime',
};

function mostPressing(statuses: readonly (string | null | undefined)[]) {
  // Walks the table, not the input, so ['current', 'pending'] gives pending. A status outside the
  // table matches nothing.
  return PAYMENT_STATES.find(({ status }) => statuses.includes(status));
}

/** The one status that sums up all that the child pays for, or null when nothing is known. */
export function resumDePagaments({
  payment_status,
  payment_overview,
}: ScheduleEnrollment): PaymentStatusType | null {
  const own = mostPressing([payment_status])?.status ?? null;
  // Without an overview the result may be null. With one, its entries come first, then the own
  // status, then 'none', so an empty overview beside an own 'exempt' gives 'exempt'.
  if (!Array.isArray(payment_overview)) return own;
  return mostPressing(payment_overview.map((entry) => entry.status))?.status ?? own ?? 'none';
}

export function colorDeLEstatDePagament(status: string): string {
  return mostPressing([status])?.color ?? T.tTertiary;
}

/** "Quota recurrent · 45,00 € · Pagat · 01/03/2026" */
export function paymentEntryLine({ kind, latest_payment: latest }: PaymentOverviewEntry): string {
  // Undefined for a kind that has no text here, so `t` is not called without a key.
  const kindKey = KIND_TEXTS[kind];
  const payment = latest
    ? [
        formatEuros(latest.amount_cents),
        tCode('myPayments.status', latest.status),
        formatDate(latest.date),
      ]
    : [t('admin.scheduleEdit.payNoPayment')];
  return joinWithDots(kindKey && t(kindKey), ...payment);
}
