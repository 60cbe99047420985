import type { ClubSessionPrices } from '@/api-client';
import { centsToEurInput, readCents } from '@/lib/money';
import { valueOrNull } from '@/lib/numbers';

/** A switch hides its price field, which keeps its text. */
export type PriceForm = {
  memberViaSub: boolean;
  memberPrice: string;
  membersOnly: boolean;
  nonMemberPrice: string;
};

export function eurosToCents(text: string): number {
  return valueOrNull(readCents(text)) ?? 0;
}

/** A typing slip must hold the form back: it would otherwise make the session free. */
export function isPriceText(text: string): boolean {
  return readCents(text).kind !== 'unreadable';
}

export function priceFormOf(prices: ClubSessionPrices): PriceForm {
  return {
    memberViaSub: prices.member_price_cents == null,
    memberPrice: centsToEurInput(prices.member_price_cents ?? 0),
    membersOnly: prices.non_member_price_cents == null,
    nonMemberPrice: centsToEurInput(prices.non_member_price_cents),
  };
}

/** Null while a visible field holds something that is not a price. */
export function pricesOf(form: PriceForm): ClubSessionPrices | null {
  const { memberViaSub, memberPrice, membersOnly, nonMemberPrice } = form;
  if (!memberViaSub && !isPriceText(memberPrice)) return null;
  if (!membersOnly && !isPriceText(nonMemberPrice)) return null;
  return {
    member_price_cents: memberViaSub ? null : eurosToCents(memberPrice),
    non_member_price_cents: membersOnly ? null : eurosToCents(nonMemberPrice),
  };
}
