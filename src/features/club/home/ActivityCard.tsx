/*
 * Draws one activity of the club list as a pressable card with its name, its recurrence, its price
 * and the availability of its next session. The caller supplies the plan offer and the press
 * handler, so the card itself decides neither how the activity is sold nor where a press leads.
 */
import { unwrapList, type ClubActivity } from '@/api-client';
import { t } from '@/i18n';
import { memberPriceLine, nonMemberPriceLine } from '@/lib/clubPrices';
import { formatEuros } from '@/lib/money';
import { Card, ChevR, Column, IconBox, Text } from '@/ui';

import { availabilityLine } from '../sessions/sessionTexts';
import type { PlanOffer } from './planOffers';

/**
 * A missing offer must be passed as undefined; it switches the card to the member and non-member
 * price lines.
 */
type Props = { activity: ClubActivity; planOffer: PlanOffer | undefined; onPress: () => void };

export function ActivityCard({ activity, planOffer, onPress }: Props) {
  const { id } = activity;
  // Takes the first session in the order received, without sorting. An empty list leaves it
  // undefined, and the availability line is then left out.
  const [nextSession] = unwrapList(activity.upcoming_sessions);

  return (
    <Card row gap="md" onPress={onPress} testID={`activity-${id}`}>
      <IconBox icon="activity" size={40} />
      <Column flex gap="xxs">
        <Text variant="heading" numberOfLines={2}>
          {activity.name}
        </Text>
        <Text variant="label" testID={`recurrence-${id}`}>
          {t(activity.is_base ? 'club.base' : 'club.puntual')}
        </Text>
        {planOffer ? (
          <Text variant="small" tone="primary" testID={`price-from-${id}`}>
            {t('club.priceFrom', { price: formatEuros(planOffer.fromCents) })}
          </Text>
        ) : (
          <>
            <Text variant="small" tone="primary" testID={`price-${id}`}>
              {memberPriceLine(activity.member_price_cents)}
            </Text>
            <Text variant="small" testID={`price-nonmember-${id}`}>
              {nonMemberPriceLine(activity.non_member_price_cents)}
            </Text>
          </>
        )}
        {nextSession ? (
          <Text variant="caption" weight={600} tone="accent" numberOfLines={1}>
            {availabilityLine(nextSession)}
          </Text>
        ) : null}
      </Column>
      <ChevR />
    </Card>
  );
}
