/*
 * Answers the wizard's questions about plans and prices: how a plan is billed, which section it
 * belongs to, whether it is locked or owned, and which prices are options or add-ons. The
 * functions keep no state and treat a missing list of plans or prices as empty.
 */
import type { Plan, PlanPrice } from '@/api-client';

import { esComplement } from '../prices/priceRules';

/**
 * The sections come out in this order.
 */
const PLAN_GROUP_ORDER = ['season', 'oneTime', 'club'] as const;
const MEMBERS_ONLY_CATEGORIES = ['subscription_club_plus', 'club_seat_monthly'];
const CLUB_CATEGORIES = ['subscription_club', ...MEMBERS_ONLY_CATEGORIES];

type Plans = readonly Plan[] | null | undefined;

/**
 * Free is read from the billing type and one-off from the category, so a plan may be both. Callers
 * that treat the two differently must test for free first, as the enrolment request does.
 */
export const isFreePlan = (plan: Plan) => plan.billing_type === 'free';
export const isOneOffPlan = (plan: Plan) => plan.category === 'one_time';
export const isWeeklyPlan = (plan: Plan) => plan.charges_per_week === true;
export const isLeaguePlan = (plan: Plan) => plan.is_league === true;
export const isRecurringPlan = (plan: Plan) => !isFreePlan(plan) && !isOneOffPlan(plan);

export function needsGroups(price: PlanPrice | null): boolean {
  // No price means no groups yet, but a price whose mode is missing does need them.
  return price !== null && price.enrollment_mode !== 'none';
}

function planGroup(plan: Plan): (typeof PLAN_GROUP_ORDER)[number] {
  if (isOneOffPlan(plan)) return 'oneTime';
  // A category that is not listed falls into the season section.
  return CLUB_CATEGORIES.includes(plan.category) ? 'club' : 'season';
}

export function groupPlans(plans: Plans) {
  return PLAN_GROUP_ORDER.map((key) => ({
    key,
    plans: (plans ?? []).filter((plan) => planGroup(plan) === key),
  })).filter((group) => group.plans.length > 0);
}

export function isPlanLocked(plan: Plan, clubStatus: string | null | undefined): boolean {
  // An unknown status, null or undefined, keeps the plan locked.
  return MEMBERS_ONLY_CATEGORIES.includes(plan.category) && clubStatus !== 'active';
}

export function isPlanOwned(plan: Plan): boolean {
  return plan.owned_subscription_id != null || plan.already_paid === true;
}

/** A plan named by its id is never swapped for another plan of the activity. */
export function resolvePreselectedPlan(
  plans: Plans,
  planId: number | null,
  activityId: number | null,
): Plan | null {
  if (planId !== null) return plans?.find((plan) => plan.id === planId) ?? null;
  if (activityId === null) return null;
  return plans?.find((plan) => plan.activity_id === activityId) ?? null;
}

/** The plan's options, cheapest first. */
export function mainPrices(plan: Plan): PlanPrice[] {
  // The filter makes a new array, so the sort leaves the plan's own list untouched. Equal amounts
  // go by id: 4500 (id 7), 4500 (id 3) and 3000 (id 9) come out as 9, 3, 7.
  return (plan.prices ?? [])
    .filter((price) => !esComplement(price.code))
    .sort((a, b) => a.amount_cents - b.amount_cents || a.id - b.id);
}

export function kitAddons(plan: Plan, chosen: PlanPrice): PlanPrice[] {
  return (plan.prices ?? []).filter(
    (price) => esComplement(price.code) && !price.billing_interval && price.id !== chosen.id,
  );
}

/** Whether an enrolment fee may come up once the groups are picked. */
export function mayCarryMatricula(plan: Plan): boolean {
  const prices = plan.prices ?? [];
  const isMonthly = prices.some((price) => price.billing_interval === 'month');
  return !isFreePlan(plan) && isMonthly && prices.some(needsGroups);
}
