import { t } from '@/i18n';

import { formatEuros } from './money';

type Cents = number | null | undefined;

/** What a member pays for one session. Without a price, members come in through a subscription. */
export function memberPrice(cents: Cents): string {
  if (cents == null) return t('club.memberViaSub');
  return cents === 0 ? t('club.free') : formatEuros(cents);
}

/** "Soci: 12,50 €" */
export function memberPriceLine(cents: Cents): string {
  return t('club.memberPrice', { price: memberPrice(cents) });
}

/** "No soci: 15,00 €". Without a price, only members are admitted. */
export function nonMemberPriceLine(cents: Cents): string {
  if (cents == null) return t('club.membersOnly');
  return t('club.nonMemberPrice', { price: formatEuros(cents) });
}
