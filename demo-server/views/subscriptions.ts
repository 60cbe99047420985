/*
 * Shapes a subscription row for the API, adding its plan, its price and any pending change.
 */
import type { Subscription } from '@/api-client';

import type { SubscriptionRow } from '../data/subscriptions';
import type { Db } from '../db';

/**
 * The nulls precede the spread, so they hold only where the row lacks the field. The pending plan
 * is reached through the pending price; without one, the pending amount is undefined.
 */
export function subscriptionView(db: Db, subscription: SubscriptionRow): Subscription {
  const plan = db.plans.get(subscription.plan_id);
  const pendingPrice = db.planPrices.find(subscription.pending_price_id);
  return {
    paused_until: null,
    pending_price_id: null,
    pending_effective_date: null,
    injury_discount_applied_at: null,
    ...subscription,
    plan: { ...plan, category: db.planCategories.get(plan.category_id).code },
    plan_price: db.planPrices.get(subscription.plan_price_id),
    billing_type: plan.billing_type,
    ends_at_period_end: plan.billing_type === 'stripe',
    pending_plan_name: db.plans.find(pendingPrice?.plan_id)?.name,
    pending_amount_cents: pendingPrice?.amount_cents,
  };
}
