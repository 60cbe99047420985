import type { Discount, PlanPrice } from '@/api-client';

import { centsDescomptats } from './discount';

/** A plan sold by the week charges at least one. */
export function chargedUnits(weeks: number, isWeekly: boolean): number {
  return isWeekly ? Math.max(1, weeks) : 1;
}

function checkoutTotalCents(amountCents: number, weeks: number, isWeekly: boolean): number {
  return amountCents * chargedUnits(weeks, isWeekly);
}

/** Shown to the family and never sent: the server works out what it charges. */
export function totalAmbDescompte(
  price: PlanPrice,
  weeks: number,
  isWeekly: boolean,
  discount: Discount | null | undefined,
  pickedIds: readonly number[],
): number {
  return (
    checkoutTotalCents(price.amount_cents, weeks, isWeekly) -
    centsDescomptats(discount, price, chargedUnits(weeks, isWeekly), pickedIds)
  );
}
