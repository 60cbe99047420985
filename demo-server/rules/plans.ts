import type { PlanPriceRow, PlanRow } from '../data/plans';
import type { SubscriptionRow } from '../data/subscriptions';
import type { Db } from '../db';

const ENDED = ['canceled', 'incomplete', 'incomplete_expired'];

export function liveSubscriptionsOf(db: Db, playerId: number): SubscriptionRow[] {
  return db.subscriptions.where((row) => row.player_id === playerId && !ENDED.includes(row.status));
}

export function liveSubscriptionTo(db: Db, playerId: number, planId: number) {
  return liveSubscriptionsOf(db, playerId).find((row) => row.plan_id === planId);
}

export function activePricesOf(db: Db, plan: PlanRow): PlanPriceRow[] {
  return db.planPrices.where({ plan_id: plan.id, is_active: true });
}

/** Whether the plan sells the activity: as its own, or through an allowance for its type. */
export function coversActivity(db: Db, plan: PlanRow, activityId: number): boolean {
  if (plan.activity_id !== null) return plan.activity_id === activityId;
  const { activity_type_id } = db.activities.get(activityId);
  return db.planAllowances.has({ plan_id: plan.id, activity_type_id });
}

/** A plan paid once is paid for the season, unless it is sold by the week. */
export function hasPaidPlan(db: Db, playerId: number, plan: PlanRow): boolean {
  const paid = { player_id: playerId, plan_id: plan.id, status: 'succeeded' } as const;
  return (
    !plan.charges_per_week && db.payments.has({ ...paid, subscription_id: null, session_id: null })
  );
}
