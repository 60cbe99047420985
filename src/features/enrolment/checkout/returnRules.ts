import type { LeagueGroup, Payment, Subscription } from '@/api-client';
import { newestFirst } from '@/lib/collections';

const MAX_AGE_MS = 900_000;
/** The record may be created while the family is still on the hosted page. */
const HEAD_START_MS = 120_000;
/** By how much the back end's clocks may differ: it may record the payment while it makes the page. */
const CLOCK_TOLERANCE_MS = 5000;

const UNPAID_PAYMENT_STATUSES = ['failed', 'pending'];
const UNPAID_SUBSCRIPTION_STATUSES = ['incomplete', 'incomplete_expired'];

export type ReturnParams = { cancel?: string | null; league?: string | null };

export function checkoutReturnState({ cancel }: ReturnParams): 'canceled' | 'processing' {
  return cancel ? 'canceled' : 'processing';
}

export function shouldOfferLeagueGroup(
  { league }: ReturnParams,
  info: LeagueGroup | null | undefined,
): boolean {
  return league === '1' && info?.can_form_group === true && !info.group;
}

export function hasFreshRow(
  rows: readonly { created_at?: string | null }[] | null | undefined,
  now: number,
  maxAgeMs = MAX_AGE_MS,
  notBefore = -Infinity,
): boolean {
  return (rows ?? []).some(({ created_at }) => {
    const createdAt = Date.parse(created_at ?? '');
    return createdAt >= notBefore && now - createdAt < maxAgeMs;
  });
}

type Row<Full extends Payment | Subscription> = Pick<Full, 'status' | 'created_at'> & Partial<Full>;

export type Records = {
  payments: readonly Row<Payment>[] | undefined;
  subscriptions: readonly Row<Subscription>[] | undefined;
};

/** No page is paid by the next month of a subscription. A new subscription has a record of its own. */
export function withoutRenewals({ payments, subscriptions }: Records): Records {
  return { payments: payments?.filter(({ kind }) => kind !== 'subscription_cycle'), subscriptions };
}

function paidRecords({ payments = [], subscriptions = [] }: Records) {
  return [
    ...payments.filter(({ status }) => !UNPAID_PAYMENT_STATUSES.includes(status)),
    ...subscriptions.filter(({ status }) => !UNPAID_SUBSCRIPTION_STATUSES.includes(status)),
  ];
}

/** The paid records that are fresh as of the return: a payment stays confirmed while the screen is open. */
function confirmingRecords(records: Records, returnedAt: number, pageRequestedAt = -Infinity) {
  // What is older was paid on the page before, for another child perhaps.
  const notBefore = Math.max(returnedAt - HEAD_START_MS, pageRequestedAt - CLOCK_TOLERANCE_MS);
  return paidRecords(records).filter((row) =>
    hasFreshRow([row], returnedAt, MAX_AGE_MS, notBefore),
  );
}

/** The return link names no checkout, so any fresh record confirms it, unless that went unpaid. */
export function isCheckoutConfirmed(
  records: Records,
  returnedAt: number,
  pageRequestedAt?: number,
): boolean {
  return confirmingRecords(records, returnedAt, pageRequestedAt).length > 0;
}

/** The link does not name the child that was paid for either, and another may be selected by now. */
export function paidChildId(
  records: Records,
  returnedAt: number,
  pageRequestedAt?: number,
): number | null {
  const paid = confirmingRecords(withoutRenewals(records), returnedAt, pageRequestedAt);
  return newestFirst(paid, (row) => row.created_at)[0]?.player_id ?? null;
}
