import type { AdminPlan, Plan } from '@/api-client';

import type { PlanRow } from '../data/plans';
import type { Db } from '../db';
import { ACTIVITY_TYPE } from '../ids';
import { activePricesOf, coversActivity, liveSubscriptionsOf } from '../rules/plans';
import { namedRef } from './names';

function allowancesView(db: Db, plan: PlanRow) {
  return db.planAllowances.where({ plan_id: plan.id }).map((allowance) => ({
    ...allowance,
    activity_type_code: db.activityTypes.get(allowance.activity_type_id).name,
  }));
}

/** A plan as it is offered to one child. */
export function planView(db: Db, plan: PlanRow, playerId: number): Plan {
  const owned = liveSubscriptionsOf(db, playerId).find((row) => row.plan_id === plan.id);
  return {
    ...plan,
    category: db.planCategories.get(plan.category_id).code,
    service_type: db.serviceTypes.find(plan.service_type_id),
    is_league: db.activities.find(plan.activity_id)?.activity_type_id === ACTIVITY_TYPE.league,
    has_schedules: db.schedules.has(
      (schedule) => schedule.is_active && coversActivity(db, plan, schedule.activity_id),
    ),
    owned_subscription_id: owned?.id ?? null,
    prices: activePricesOf(db, plan).map((price) => ({ ...price, currency: 'eur' })),
    allowances: allowancesView(db, plan),
  };
}

export function adminPlanView(db: Db, plan: PlanRow): AdminPlan {
  return {
    ...plan,
    category: db.planCategories.get(plan.category_id),
    service_type: db.serviceTypes.find(plan.service_type_id),
    activity: namedRef(db.activities.find(plan.activity_id)),
    school: namedRef(db.schools.find(plan.school_id)),
    prices: db.planPrices.where({ plan_id: plan.id }),
    allowances: allowancesView(db, plan),
  };
}
