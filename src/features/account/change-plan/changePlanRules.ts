import {
  unwrapList,
  type Plan,
  type PlanPrice,
  type PlayerEnrollment,
  type Subscription,
} from '@/api-client';
import { t } from '@/i18n';
import { formatEuros } from '@/lib/money';
import { joinWithDots } from '@/lib/text';

export type PlanChoice = { plan: Plan; price: PlanPrice };

/** The other monthly prices, billed by card, within the current plan's category. */
export function planChoices(subscription: Subscription, plans: Plan[]): PlanChoice[] {
  const category = subscription.plan?.category;
  return plans
    .filter((plan) => plan.billing_type === 'stripe' && (!category || plan.category === category))
    .flatMap((plan) => unwrapList(plan.prices).map((price) => ({ plan, price })))
    .filter(
      ({ price }) => price.billing_interval === 'month' && price.id !== subscription.plan_price?.id,
    );
}

/** "2d · 62,00 € · al mes" */
export function choiceLine({ code, amount_cents }: PlanPrice): string {
  return joinWithDots(
    code !== 'default' && code,
    formatEuros(amount_cents),
    t('changePlan.monthly'),
  );
}

/** How many of the child's present groups a choice has room for; null when it takes none away. */
export function groupLimit(subscription: Subscription, choice: PlanChoice | undefined) {
  const activityId = subscription.plan?.activity_id;
  if (!activityId || choice?.plan.activity_id !== activityId) return null;
  return choice.price.max_schedules ?? null;
}

/** The groups of which the family must keep one; none when they all fit in the choice. */
export function candidateGroups(
  subscription: Subscription,
  choice: PlanChoice | undefined,
  enrollments: PlayerEnrollment[],
): PlayerEnrollment[] {
  const limit = groupLimit(subscription, choice);
  const groups = enrollments.filter(
    ({ activity_id }) => activity_id === subscription.plan?.activity_id,
  );
  return limit !== null && groups.length > limit ? groups : [];
}
