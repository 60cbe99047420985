/*
 * Shows a plan to one child, a group under a plan, and a plan to an administrator. planView works
 * out prices, discount and ownership for the player it is given, using the prices of
 * activePricesOf; adminPlanView involves no player and lists all the plan's price rows. Both take
 * their allowances from allowancesView.
 */
import type { AdminPlan, Plan, PlanSchedule } from '@/api-client';

import type { PlanRow } from '../data/plans';
import type { PlayerTableRow } from '../data/players';
import type { ScheduleRow } from '../data/schedules';
import type { Db } from '../db';
import { ACTIVITY_TYPE } from '../ids';
import { placeIn } from '../rules/enrollments';
import { activePricesOf, coversActivity, hasPaidPlan, liveSubscriptionTo } from '../rules/plans';
import { costOf } from '../rules/purchases';
import { hoursOf } from './hours';
import { namedRef } from './names';

function allowancesView(db: Db, plan: PlanRow) {
  return db.planAllowances.where({ plan_id: plan.id }).map((allowance) => ({
    ...allowance,
    activity_type_code: db.activityTypes.get(allowance.activity_type_id).name,
  }));
}

/** A plan as it is offered to one child. */
export function planView(db: Db, plan: PlanRow, playerId: number): Plan {
  const owned = liveSubscriptionTo(db, playerId, plan.id);
  // The category is reduced to its code here, while adminPlanView gives the whole row. One active
  // group in a covered activity is enough for has_schedules. Each price keeps its listed amount,
  // and amount_cents_final adds what costOf makes of it for this player.
  return {
    ...plan,
    category: db.planCategories.get(plan.category_id).code,
    service_type: db.serviceTypes.find(plan.service_type_id),
    is_league: db.activities.find(plan.activity_id)?.activity_type_id === ACTIVITY_TYPE.league,
    has_schedules: db.schedules.has(
      (schedule) => schedule.is_active && coversActivity(db, plan, schedule.activity_id),
    ),
    owned_subscription_id: owned?.id ?? null,
    already_paid: hasPaidPlan(db, playerId, plan),
    discount: db.planDiscounts.first({ player_id: playerId, plan_id: plan.id }) ?? null,
    prices: activePricesOf(db, plan).map((price) => ({
      ...price,
      currency: 'eur',
      amount_cents_final: costOf(db, playerId, price),
    })),
    allowances: allowancesView(db, plan),
  };
}

/** A group as it is offered to one child under a plan. */
export function planScheduleView(db: Db, group: ScheduleRow, child: PlayerTableRow): PlanSchedule {
  const activity = db.activities.get(group.activity_id);
  // hoursOf must come after the group, so that 17:30 replaces the row's 17:30:00. placeIn comes
  // last, so its keys win over all the others.
  return {
    ...group,
    activity_name: activity.name,
    activity_type_name: db.activityTypes.get(activity.activity_type_id).name,
    school_only: activity.school_id !== null,
    ...hoursOf(group),
    location: db.locations.get(group.location_id).name,
    ...placeIn(db, group, child),
  };
}

export function adminPlanView(db: Db, plan: PlanRow): AdminPlan {
  // The activity and the school are optional: namedRef passes a null row through, so a plan tied
  // to neither shows null for both.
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
