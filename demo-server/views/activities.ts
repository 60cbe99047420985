/*
 * Builds the admin view of an activity: its row with related records, its plans and whether it can
 * be sold. Plans are matched through `coversActivity`, so those that reach it by an allowance are
 * included.
 */
import type { Activity, ActivityPlan, SellableIssue } from '@/api-client';

import type { ActivityRow } from '../data/activities';
import type { PlanRow } from '../data/plans';
import type { Db } from '../db';
import { ACTIVITY_TYPE } from '../ids';
import { activePricesOf, coversActivity } from '../rules/plans';
import { namedRef } from './names';

function activityPlanView(db: Db, plan: PlanRow): ActivityPlan {
  // Kit prices are left out so that they do not set the "from" price.
  const prices = activePricesOf(db, plan).filter((price) => price.code !== 'kit');
  // With no prices left, `Math.min()` would give Infinity, hence the null.
  return {
    id: plan.id,
    name: plan.name,
    category: db.planCategories.get(plan.category_id).code,
    from_cents: prices.length > 0 ? Math.min(...prices.map((price) => price.amount_cents)) : null,
    billing_interval: prices[0]?.billing_interval ?? null,
  };
}

export function adminActivityView(db: Db, activity: ActivityRow): Activity {
  const schedules = db.schedules.where({ activity_id: activity.id });
  const activeSchedules = schedules.filter((schedule) => schedule.is_active);
  const plans = db.plans.where((plan) => plan.is_active && coversActivity(db, plan, activity.id));
  const view = (plan: PlanRow) => activityPlanView(db, plan);

  // Problems are collected rather than stopping at the first, and `sellable` is simply the absence
  // of them.
  const issues: SellableIssue[] = [];
  // The league is played in teams, so it is sold without groups.
  if (activeSchedules.length === 0 && activity.activity_type_id !== ACTIVITY_TYPE.league) {
    issues.push('no_schedule');
  }
  if (!plans.some((plan) => activePricesOf(db, plan).length > 0)) issues.push('no_sellable_plan');

  // A plan without an activity of its own covers this one through its type, and is listed under
  // `combo_plans`.
  return {
    ...activity,
    activity_type: db.activityTypes.get(activity.activity_type_id),
    area: db.activityAreas.find(activity.area_id),
    school: namedRef(db.schools.find(activity.school_id)),
    plans: plans.filter((plan) => plan.activity_id !== null).map(view),
    combo_plans: plans.filter((plan) => plan.activity_id === null).map(view),
    schedules_count: schedules.length,
    active_schedules_count: activeSchedules.length,
    sellable: issues.length === 0,
    sellable_issues: issues,
  };
}
