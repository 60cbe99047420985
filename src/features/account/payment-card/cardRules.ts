import type { MeProfile } from '@/api-client';
import { t } from '@/i18n';
import { twoDigits } from '@/lib/numbers';
import { joinWithDots } from '@/lib/text';

export function hasSavedCard(me: Partial<MeProfile> | undefined): boolean {
  return me?.payment_method_saved === true;
}

/** What tells one saved card from another, or null while there is none. */
export function cardIdentity(me: Partial<MeProfile> | undefined): string | null {
  if (!hasSavedCard(me)) return null;
  return [
    me?.payment_method_brand,
    me?.payment_method_last4,
    me?.payment_method_exp_month,
    me?.payment_method_exp_year,
  ].join();
}

/** "VISA •••• 4242 · Caduca 04/2027", or null when the card cannot be named. */
export function cardLine(me: Partial<MeProfile> | undefined): string | null {
  if (!me?.payment_method_brand || !me.payment_method_last4) return null;
  const { payment_method_exp_month: month, payment_method_exp_year: year } = me;
  return joinWithDots(
    `${me.payment_method_brand.toUpperCase()} •••• ${me.payment_method_last4}`,
    month && year ? `${t('paymentMethod.expires')} ${twoDigits(month)}/${year}` : null,
  );
}
