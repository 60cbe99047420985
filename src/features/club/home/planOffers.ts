import { unwrapList, type ClubActivity, type Plan } from '@/api-client';

/** The plan through which an activity is bought, and its lowest price. */
export type PlanOffer = { planId: number; fromCents: number };

/** By activity id. A later plan replaces an earlier one. */
export function planOffersOf(plans: readonly Plan[] = []): Map<number, PlanOffer> {
  const offers = new Map<number, PlanOffer>();
  for (const plan of plans) {
    const amounts = unwrapList(plan.prices)
      .filter((price) => price.is_active !== false && price.amount_cents != null)
      .map((price) => price.amount_cents);
    if (plan.activity_id != null && amounts.length > 0) {
      offers.set(plan.activity_id, { planId: plan.id, fromCents: Math.min(...amounts) });
    }
  }
  return offers;
}

/** An activity with no session to book and no price for one can only be bought as a plan. */
export function contractableOffer(
  activity: ClubActivity,
  offers: Map<number, PlanOffer>,
): PlanOffer | undefined {
  const isBookedBySession =
    activity.member_price_cents != null ||
    activity.non_member_price_cents != null ||
    unwrapList(activity.upcoming_sessions).length > 0;
  return isBookedBySession ? undefined : offers.get(activity.id);
}
