import {
  type GrantBody,
  type Plan,
  type PlanChoiceBody,
  type PlanDiscountBody,
  type PlanPrice,
  unwrapList,
} from '@/api-client';
import { readWholeNumber } from '@/lib/numbers';

export const QUICK_PERCENTS = [25, 50, 75, 100] as const;

/** A plan, one of its options and the groups picked so far. */
export type Offer = { plan: Plan; price: PlanPrice; groupIds: number[] };

export type PartialDiscount = { percent: string; expires: boolean; expiryDate: string };

/** Every price of the plan, cheapest first: administration may give what a family cannot buy. */
export function optionsOf(plan: Pick<Plan, 'prices'> | undefined): PlanPrice[] {
  return [...unwrapList(plan?.prices)].sort(
    (a, b) => a.amount_cents - b.amount_cents || a.id - b.id,
  );
}

export function enrols(price: PlanPrice | undefined): boolean {
  return price !== undefined && price.enrollment_mode !== 'none';
}

function choiceBody(playerId: number, { plan, price, groupIds }: Offer): PlanChoiceBody {
  return { player_id: playerId, plan_id: plan.id, plan_price_id: price.id, schedule_ids: groupIds };
}

/** Null while the choice is incomplete. */
export function grantBody(
  playerId: number,
  offer: Offer | null,
  reason?: string,
): GrantBody | null {
  if (!offer || (enrols(offer.price) && offer.groupIds.length === 0)) return null;
  return { ...choiceBody(playerId, offer), discount_percent: 100, reason };
}

/** The typed percentage from 1 to 99, null for an empty field, which removes it, else undefined. */
function partialPercent(text: string): number | null | undefined {
  const typed = readWholeNumber(text);
  if (typed.kind === 'blank') return null;
  return typed.kind === 'number' && typed.value >= 1 && typed.value <= 99 ? typed.value : undefined;
}

/** Null while the percentage cannot be sent. */
export function partialDiscountBody(
  playerId: number,
  offer: Offer,
  discount: PartialDiscount,
  reason?: string,
): PlanDiscountBody | null {
  const percent = partialPercent(discount.percent);
  if (percent === undefined) return null;
  const expires_at = discount.expires ? discount.expiryDate : undefined;
  return { ...choiceBody(playerId, offer), percent, reason, expires_at };
}

/** An empty field is no 0, or a stray press would remove a subscription's discount. */
export function potAplicar(text: string): boolean {
  return /^\d+$/.test(text) && Number(text) <= 100;
}
