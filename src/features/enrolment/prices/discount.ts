import type { Discount, PlanPrice } from '@/api-client';
import { todayLocalISO } from '@/lib/dates';

import { esComplement } from './priceRules';

type Price = Pick<PlanPrice, 'id' | 'code' | 'amount_cents'>;

function appliesTo(discount: Discount, price: Price, today: string): boolean {
  const hasExpired = Boolean(discount.expires_at && discount.expires_at < today);
  const coversPrice = discount.plan_price_id == null || discount.plan_price_id === price.id;
  return discount.percent > 0 && !hasExpired && coversPrice && !esComplement(price.code);
}

/** A discount bound to groups covers only their share of the picked ones. */
function coveredCents(cents: number, discount: Discount, pickedIds: readonly number[]): number {
  const boundIds = discount.schedule_ids ?? [];
  if (boundIds.length === 0) return cents;
  const picked = [...new Set(pickedIds)];
  const covered = picked.filter((id) => boundIds.includes(id)).length;
  return covered === 0 ? 0 : Math.trunc((cents * covered) / picked.length);
}

/** The cents that a plan's discount takes off one checkout. It rounds in the family's favour. */
export function centsDescomptats(
  discount: Discount | null | undefined,
  price: Price,
  units: number,
  pickedIds: readonly number[],
  today: string = todayLocalISO(),
): number {
  if (!discount || !appliesTo(discount, price, today)) return 0;
  const base = coveredCents(price.amount_cents * Math.max(1, units), discount, pickedIds);
  return base - Math.floor((base * (100 - discount.percent)) / 100);
}
