import type {
  CheckoutReturnUrls,
  LeagueCapacity,
  PaymentCheckoutBody,
  Plan,
  PlanChoiceBody,
  PlanPrice,
  SubscriptionCheckoutBody,
} from '@/api-client';

import { isModeBlocked } from '../league-options/capacityRules';
import { chargedUnits, totalAmbDescompte } from '../prices/totals';
import {
  isFreePlan,
  isLeaguePlan,
  isOneOffPlan,
  isWeeklyPlan,
  kitAddons,
  needsGroups,
} from './planRules';
import type { WizardState } from './wizardState';

/** What the family is about to buy, once it has chosen a plan and a price. */
export type Order = Pick<WizardState, 'pickedIds' | 'leagueMode' | 'isGoalkeeper' | 'addonIds'> & {
  playerId: number;
  plan: Plan;
  price: PlanPrice;
  /** The whole weeks among the picked groups. */
  weeks: number;
};

/** Without the add-ons, which are never discounted. Null for a price that came without its amount. */
export function subtotalCents({ plan, price, weeks, pickedIds }: Order): number | null {
  if (price.amount_cents == null) return null;
  return totalAmbDescompte(price, weeks, isWeeklyPlan(plan), plan.discount, pickedIds);
}

function tickedAddons({ plan, price, addonIds }: Order): PlanPrice[] {
  return kitAddons(plan, price).filter(({ id }) => addonIds.includes(id));
}

export function addonCents(order: Order): number {
  return tickedAddons(order).reduce((sum, addon) => sum + addon.amount_cents, 0);
}

/** The league is played in its own kit. */
export function lacksKit({ plan, price, addonIds }: Order): boolean {
  return isLeaguePlan(plan) && kitAddons(plan, price).some(({ id }) => !addonIds.includes(id));
}

export function offersLeagueOptions({ plan, price }: Order): boolean {
  return isLeaguePlan(plan) && !needsGroups(price);
}

export function isOrderComplete(
  order: Order,
  capacity: LeagueCapacity | null | undefined,
): boolean {
  const { plan, price, weeks, pickedIds, leagueMode } = order;
  if (lacksKit(order)) return false;
  if (needsGroups(price)) return (isWeeklyPlan(plan) ? weeks : pickedIds.length) > 0;
  return !isLeaguePlan(plan) || (leagueMode !== null && !isModeBlocked(capacity, leagueMode));
}

type EnrollmentRequest =
  | { way: 'free'; body: PlanChoiceBody }
  | { way: 'subscription'; body: SubscriptionCheckoutBody }
  | { way: 'payment'; body: PaymentCheckoutBody };

/** A free plan never goes to a checkout. Only the one-off checkout takes weeks, league and add-ons. */
export function enrollmentRequest(order: Order, returnUrls: CheckoutReturnUrls): EnrollmentRequest {
  const { plan, leagueMode } = order;
  const choice = {
    player_id: order.playerId,
    plan_id: plan.id,
    plan_price_id: order.price.id,
    schedule_ids: order.pickedIds,
  };
  if (isFreePlan(plan)) return { way: 'free', body: choice };
  if (!isOneOffPlan(plan)) return { way: 'subscription', body: { ...choice, ...returnUrls } };

  const addonIds = tickedAddons(order).map(({ id }) => id);
  const league = offersLeagueOptions(order) &&
    leagueMode && { league_mode: leagueMode, league_is_goalkeeper: order.isGoalkeeper };
  return {
    way: 'payment',
    body: {
      ...choice,
      ...returnUrls,
      weeks: chargedUnits(order.weeks, isWeeklyPlan(plan)),
      ...league,
      ...(addonIds.length > 0 && { addon_price_ids: addonIds }),
    },
  };
}
