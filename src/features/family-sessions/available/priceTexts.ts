/*
 * Turns amounts in cents into the short price texts for plans, club sessions and the options
 * sheet. A plan's line is built in steps: planPriceLine settles whether it reads as monthly,
 * lowestPriceText picks the amount, and priceText formats it or gives the free label for zero.
 */
import type { EligibleSchedule, Plan } from '@/api-client';
import { sellablePrices, type CoveringOption } from '@/features/enrolment';
import { t } from '@/i18n';
import { formatEuros } from '@/lib/money';
import { joinWithDots } from '@/lib/text';

/** "39,00 €/mes", or "Gratuït". */
export function priceText(cents: number, monthly: boolean): string {
  if (cents === 0) return t('playerSessions.freeLabel');
  return `${formatEuros(cents)}${monthly ? t('playerSessions.perMonth') : ''}`;
}

/** "des de 39,00 €", or "Gratuït". */
export function lowestPriceText(plan: Plan, monthly = false): string {
  // Takes the first sellable price as the lowest, so it depends on the order in which
  // sellablePrices returns them.
  const cents = sellablePrices(plan)[0]?.amount_cents ?? 0;
  const price = priceText(cents, monthly);
  // A free plan reads just as free, without "from" in front.
  return cents === 0 ? price : `${t('playerSessions.fromPrice')} ${price}`;
}

/** "Escola de futbol · des de 39,00 €/mes" */
export function planPriceLine(plan: Plan): string {
  const monthly = sellablePrices(plan).some((price) => price.billing_interval === 'month');
  return joinWithDots(plan.name, lowestPriceText(plan, monthly));
}

function memberPriceText(cents: number | null | undefined): string {
  // Null and zero mean different things here: no amount points to the member's subscription, 0
  // reads as included, and 1500 is shown as a price.
  if (cents == null) return t('playerSessions.clubMemberViaSub');
  return cents === 0 ? t('playerSessions.clubIncluded') : formatEuros(cents);
}

/** "Soci: inclòs · No soci: 15,00 €" */
export function clubPriceLine(schedule: EligibleSchedule): string {
  const member = memberPriceText(schedule.club_member_price_cents);
  // An empty text from formatEuros gives way to the members-only label.
  const nonMember =
    formatEuros(schedule.club_non_member_price_cents) || t('playerSessions.clubMembersOnly');
  return joinWithDots(
    `${t('playerSessions.clubMemberLabel')}: ${member}`,
    `${t('playerSessions.clubNonMemberLabel')}: ${nonMember}`,
  );
}

const SHEET_TEXTS = {
  oneOff: {
    title: 'playerSessions.needsPayTitle',
    named: 'playerSessions.needsPaySubtitle',
    unnamed: 'playerSessions.needsPaySubtitleNoName',
  },
  subscription: {
    title: 'playerSessions.needsSubTitle',
    named: 'playerSessions.needsSubSubtitle',
    unnamed: 'playerSessions.needsSubSubtitleNoName',
  },
} as const;

/** The options sheet speaks of a subscription unless every option is paid once. */
export function optionsSheetTexts(
  options: readonly CoveringOption[],
  activity: string | undefined,
) {
  // The length check matters because some() is false on an empty list, which would otherwise count
  // as paid once. One monthly option among several is enough for the subscription texts.
  const isOneOff = options.length > 0 && !options.some((option) => option.monthly);
  const { title, named, unnamed } = SHEET_TEXTS[isOneOff ? 'oneOff' : 'subscription'];
  return { title: t(title), subtitle: activity ? t(named, { activity }) : t(unnamed) };
}
