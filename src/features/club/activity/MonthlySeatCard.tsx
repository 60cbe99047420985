/*
 * Lists the months of an activity's monthly seat, each as a buy button, as locked until a given
 * moment, or as full. `MonthlySeatCard` hands the same sale props to every `SeatOffer`, which
 * calls `onBuy` with its own month; the purchase and its busy state belong to the parent.
 */
import type { ClubSeatOffer } from '@/api-client';
import { t } from '@/i18n';
import { deMonth } from '@/lib/dates';
import { formatEuros } from '@/lib/money';
import { Button, Card, Column, IconText, T, Text } from '@/ui';

import { dateAndTimeOf } from '../sessions/sessionTexts';

/**
 * One `disabled` serves all the months, so none of them can be pressed while another is being
 * bought.
 */
type Sale = { disabled: boolean; onBuy: (month: string) => void };

export function MonthlySeatCard({ offers, ...sale }: Sale & { offers: ClubSeatOffer[] }) {
  return (
    <Card tint={T.tealSoft} gap="md" testID="seat-card">
      <Column gap="xs">
        <Text variant="heading" role="heading">
          {t('club.seat.title')}
        </Text>
        <Text variant="small">{t('club.seat.subtitle')}</Text>
      </Column>
      {offers.map((offer, index) => (
        <SeatOffer key={offer.month ?? index} offer={offer} {...sale} />
      ))}
    </Card>
  );
}

/**
 * `available` is tested first, so `opens_at` counts only for a month that is not on sale. A month
 * with neither is shown as full.
 */
function SeatOffer({ offer, disabled, onBuy }: Sale & { offer: ClubSeatOffer }) {
  const { month, sessions_count: count } = offer;
  // Built once, because the texts of all three states name the month.
  const ofMonth = { deMonth: deMonth(offer.month_label ?? '') };

  if (offer.available) {
    return (
      <Column gap="xs">
        <Button
          full
          variant="cta"
          disabled={disabled}
          onPress={() => onBuy(month)}
          testID={`buy-seat-${month}`}
        >
          {t('club.seat.buy', { ...ofMonth, price: formatEuros(offer.price_cents) })}
        </Button>
        {count == null ? null : (
          <Text variant="caption" align="center">
            {t('club.seat.sessionsIncluded', { count })}
          </Text>
        )}
      </Column>
    );
  }
  return offer.opens_at ? (
    <IconText icon="lock" testID={`seat-locked-${month}`}>
      {t('club.seat.opensAt', { ...ofMonth, ...dateAndTimeOf(offer.opens_at) })}
    </IconText>
  ) : (
    <IconText icon="slash" testID={`seat-full-${month}`}>
      {t('club.seat.monthFull', ofMonth)}
    </IconText>
  );
}
