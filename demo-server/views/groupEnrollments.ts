/*
 * Adds to an enrollment how its player stands with payments. groupEnrollmentView collects the
 * player's charges through chargesOf, takes the first that covers the group's activity for
 * payment_status, and lists them all through entryView as payment_overview. An enrollment that has
 * ended gets null for both, without looking up any charge.
 */
import type { PaymentOverviewEntry, PaymentStatusType, ScheduleEnrollment } from '@/api-client';

import type { PaymentRow } from '../data/payments';
import type { PlanRow } from '../data/plans';
import type { EnrollmentRow } from '../data/schedules';
import type { Db } from '../db';
import { coversActivity, liveSubscriptionsOf } from '../rules/plans';
import { personRef } from './names';

/**
 * Folds the statuses of subscriptions and payments into the few that are shown. A status that is
 * not listed here reads as 'current' in entryView.
 */
const STANDING: Partial<Record<string, PaymentStatusType>> = {
  past_due: 'overdue',
  unpaid: 'overdue',
  failed: 'overdue',
  pending: 'pending',
  paused: 'exempt',
  refunded: 'none',
};

type Charge = {
  plan: PlanRow;
  kind: PaymentOverviewEntry['kind'];
  status: string;
  latest?: PaymentRow;
};

/** All that a child pays for: each live subscription, and each plan paid once. */
function chargesOf(db: Db, player_id: number): Charge[] {
  const fees = liveSubscriptionsOf(db, player_id).map(({ id, plan_id, status }): Charge => {
    // The last row counts as the latest payment; no date is compared, so the rows must come oldest
    // first.
    const latest = db.payments.where({ subscription_id: id }).at(-1);
    return { plan: db.plans.get(plan_id), kind: 'subscription', status, latest };
  });
  // Two payments for the same plan give two charges. A payment whose plan is not found or is
  // seasonal gives none.
  const purchases = db.payments
    .where({ player_id, subscription_id: null })
    .flatMap((latest): Charge[] => {
      const plan = db.plans.find(latest.plan_id);
      return plan && !plan.is_seasonal
        ? [{ plan, kind: 'one_time', status: latest.status, latest }]
        : [];
    });
  return [...fees, ...purchases];
}

function entryView({ plan, kind, status, latest }: Charge): PaymentOverviewEntry {
  return {
    activity_id: plan.activity_id,
    activity_name: plan.name,
    kind,
    status: STANDING[status] ?? 'current',
    latest_payment: latest && {
      amount_cents: latest.amount_cents,
      status: latest.status,
      date: latest.paid_at ?? latest.created_at,
    },
  };
}

export function groupEnrollmentView(db: Db, enrollment: EnrollmentRow): ScheduleEnrollment {
  const row = { ...enrollment, player: personRef(db.players.get(enrollment.player_id)) };
  if (enrollment.unenrolled_at) return { ...row, payment_status: null, payment_overview: null };

  const { activity_id } = db.schedules.get(enrollment.schedule_id);
  const charges = chargesOf(db, enrollment.player_id);
  // Subscriptions come before purchases in the list, so when both cover the activity, the
  // subscription's status is shown.
  const own = charges.find(({ plan }) => coversActivity(db, plan, activity_id));
  const isFree = db.plans.has({ activity_id, billing_type: 'free' });
  const unpaid = isFree ? 'none' : 'granted';
  return {
    ...row,
    payment_status: own ? entryView(own).status : unpaid,
    payment_overview: charges.map(entryView),
  };
}
