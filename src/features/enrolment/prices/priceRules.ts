import { errorPayload, errorReason, errorStatus, type Plan, type PlanPrice } from '@/api-client';

/** Add-ons, sold only next to another price of the same plan. */
const COMPLEMENT_PRICE_CODES = ['kit'];

const PRICE_CODE_LABELS = new Map([
  ['1d', '1 dia a la setmana'],
  ['2d', '2 dies a la setmana'],
  ['3d', '3 dies a la setmana'],
  ['4d', '4 dies a la setmana'],
  ['5d', '5 dies a la setmana'],
  ['individual', 'Sessió individual'],
  ['combo', 'Combo (diversos serveis)'],
  ['kit', 'Equipació'],
  ['guia', 'Guia pràctica · sense seguiment'],
  ['trimestral', 'Pla Nutricional · cobreix 3 mesos'],
  ['premium-trim', 'Pla Premium · cobreix 3 mesos'],
  ['consulta', 'Consulta individual · 45 min'],
  ['semestral', 'Pla Nutricional · cobreix 6 mesos'],
  ['premium-sem', 'Pla Premium · cobreix 6 mesos'],
]);

type PriceCode = string | null | undefined;
type Id = number | null | undefined;

/** The code "default" stands for the plan itself. */
export function priceLabel(code: PriceCode, planName: string): string {
  if (!code || code === 'default') return planName;
  return PRICE_CODE_LABELS.get(code) ?? code;
}

export function esComplement(code: PriceCode): boolean {
  return COMPLEMENT_PRICE_CODES.includes(code ?? '');
}

/** The prices that can be a plan's main price, cheapest first. */
export function sellablePrices(plan: Plan): PlanPrice[] {
  const isSellable = (price: PlanPrice) =>
    plan.category === 'one_time' ? !esComplement(price.code) : price.enrollment_mode !== 'none';
  return (plan.prices ?? []).filter(isSellable).sort((a, b) => a.amount_cents - b.amount_cents);
}

export function comboCoversType(plan: Plan, activityTypeId: Id): boolean {
  if (activityTypeId == null) return true;
  return (plan.allowances ?? []).some((allowance) => allowance.activity_type_id === activityTypeId);
}

export type CoveringOption = {
  planId: number;
  planName: string;
  priceId: number;
  label: string;
  amountCents: number;
  monthly: boolean;
};

function optionsOf(plan: Plan): CoveringOption[] {
  return sellablePrices(plan).map((price) => ({
    planId: plan.id,
    planName: plan.name,
    priceId: price.id,
    label: priceLabel(price.code, plan.name),
    amountCents: price.amount_cents,
    monthly: price.billing_interval === 'month',
  }));
}

function cheapestPlanFirst(plans: Plan[]): CoveringOption[] {
  const cheapest = (options: CoveringOption[]) => options[0]?.amountCents ?? Number.MAX_VALUE;
  return plans
    .map(optionsOf)
    .sort((a, b) => cheapest(a) - cheapest(b))
    .flat();
}

/** What a family could buy to join a group of the activity: its own plans, then the combined ones. */
export function coveringOptions(
  plans: readonly Plan[] | null | undefined,
  activityId: Id,
  schoolId: Id,
  activityTypeId: Id,
): CoveringOption[] {
  if (activityId == null) return [];
  const purchasable = (plans ?? []).filter((plan) => plan.already_paid !== true);
  const own = purchasable.filter((plan) => plan.activity_id === activityId);
  // A school's programme is never covered by a combined plan.
  const combined = purchasable.filter(
    (plan) => schoolId == null && plan.activity_id == null && comboCoversType(plan, activityTypeId),
  );
  return [...cheapestPlanFirst(own), ...cheapestPlanFirst(combined)];
}

/** Each reason with the words that give it away in a refusal without a code. The first match wins. */
const ENROLL_BLOCKS = [
  { reason: 'blocked_by_payment', words: 'blocked_by_payment' },
  { reason: 'plan_limit_reached', words: 'límit de grups' },
  { reason: 'no_subscription', words: 'subscripció' },
] as const;

export type EnrollBlock = (typeof ENROLL_BLOCKS)[number]['reason'];

/** Why the server refused to enrol a child in a group; null for any other failure. */
export function classifyEnrollBlock(error: unknown): EnrollBlock | null {
  if (errorStatus(error) !== 409) return null;
  const named = ENROLL_BLOCKS.find(({ reason }) => reason === errorReason(error));
  if (named) return named.reason;

  const payload = errorPayload(error);
  const message = typeof payload === 'string' ? payload : payload?.message;
  if (typeof message !== 'string') return null;
  return ENROLL_BLOCKS.find(({ words }) => message.includes(words))?.reason ?? null;
}
