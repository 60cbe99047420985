/*
 * Draws one catalogue activity as a card that opens its page when pressed. The name, headline and
 * badges come straight from the activity, while `ClubPrices` words the club prices and
 * `summaryLines` decides which facts deserve a line. Optional parts are left out when empty, and
 * long texts are cut so that cards stay short.
 */
import { router } from 'expo-router';
import { memo } from 'react';

import type { PublicActivity } from '@/api-client';
import { t } from '@/i18n';
import { memberPrice } from '@/lib/clubPrices';
import { formatEuros } from '@/lib/money';
import { routes } from '@/shell/routes';
import { Badge, Card, ChevR, Column, IconBox, IconText, Row, Text } from '@/ui';

import { summaryLines } from './summaryLines';

export const ActivityCard = memo(function ActivityCard({ activity }: { activity: PublicActivity }) {
  const { id, name, public_headline, activity_type, area, club_prices, description } = activity;

  // The icon can serve as key because `summaryLines` gives each icon at most one line. A second
  // line with the same icon would need another key.
  return (
    <Card
      gap="sm"
      testID={`public-activity-${id}`}
      onPress={() => router.push(routes.public.activity(id))}
    >
      <Row gap="md">
        <IconBox icon="activity" />
        <Column flex gap="xxs">
          <Text variant="heading" numberOfLines={2}>
            {name}
          </Text>
          {public_headline ? (
            <Text variant="small" tone="accent" numberOfLines={2}>
              {public_headline}
            </Text>
          ) : null}
        </Column>
        <ChevR />
      </Row>
      <Row wrap gap="xs">
        <Badge tone="neutral">{activity_type?.label?.toUpperCase()}</Badge>
        {area?.label ? <Badge tone="accent">{area.label.toUpperCase()}</Badge> : null}
      </Row>
      <Column gap="xs">
        {club_prices ? <ClubPrices {...club_prices} /> : null}
        {summaryLines(activity.summary).map(({ icon, text }) => (
          <IconText key={icon} icon={icon} variant="caption" numberOfLines={2}>
            {text}
          </IconText>
        ))}
      </Column>
      {description ? (
        <Text variant="caption" tone="tertiary" numberOfLines={2}>
          {description}
        </Text>
      ) : null}
    </Card>
  );
});

/**
 * Gives two lines, the member's price and the non-member's. A missing non-member price means that
 * the activity is for members only. The test is for null or undefined and not for falsiness, so a
 * price of 0 is still written as an amount.
 */
function ClubPrices(prices: NonNullable<PublicActivity['club_prices']>) {
  const member = `${t('publicCatalog.member')} ${memberPrice(prices.member_price_cents)}`;
  const nonMember =
    prices.non_member_price_cents == null
      ? t('club.membersOnly')
      : `${t('publicCatalog.nonMember')} ${formatEuros(prices.non_member_price_cents)}`;

  return [member, nonMember].map((line) => (
    <Text key={line} variant="small" weight={600} tone="accent" numberOfLines={1}>
      {line}
    </Text>
  ));
}
