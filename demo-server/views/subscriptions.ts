import type { Subscription } from '@/api-client';

import type { SubscriptionRow } from '../data/subscriptions';
import type { Db } from '../db';

export function subscriptionView(db: Db, subscription: SubscriptionRow): Subscription {
  const plan = db.plans.get(subscription.plan_id);
  return {
    paused_until: null,
    pending_price_id: null,
    pending_effective_date: null,
    injury_discount_applied_at: null,
    ...subscription,
    plan: { ...plan, category: db.planCategories.get(plan.category_id).code },
    plan_price: db.planPrices.get(subscription.plan_price_id),
    billing_type: plan.billing_type,
  };
}
