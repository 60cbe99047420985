/*
 * Shows the facts of a subscription as a list: plan, status, price, discount, child, start and
 * next charge. The subscription comes in as a prop, and only the child's name is looked up, in the
 * player store. Rows without a value to show are mostly left out.
 */
import type { Subscription } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { fullName } from '@/lib/text';
import { usePlayerStore } from '@/store/player.store';
import { Column, ListCard, Row, Text, ValueRow } from '@/ui';

import { detailElements, priceLine } from './subscriptionRules';
import { SubscriptionPill } from './subscriptionStatus';

export function SubscriptionSummary({ subscription }: { subscription: Subscription }) {
  // Undefined when the store does not hold this player, and then the child's row is left out.
  const child = usePlayerStore(({ players }) =>
    players.find(({ id }) => id === subscription.player_id),
  );
  // Zero, null and a missing value all mean no discount line. The price line always gives the full
  // price, so 25 adds a line below an unchanged price, while 100 also strikes the price through
  // and says that nothing is charged.
  const percent = subscription.discount_percent;
  const isGranted = percent === 100;

  return (
    <ListCard>
      <Column pad="lg" gap="xs">
        <Row reflow align="start" gap="md">
          <Text variant="title" role="heading" flex>
            {subscription.plan?.name}
          </Text>
          <SubscriptionPill subscription={subscription} />
        </Row>
        <Text size={15} weight={500} tone={isGranted ? 'tertiary' : 'secondary'} strike={isGranted}>
          {priceLine(subscription)}
        </Text>
        {percent ? (
          <Text variant="small" tone="accent" testID="sub-granted">
            {isGranted
              ? t('subscriptions.grantedFree')
              : t('subscriptions.grantedPartial', { percent })}
          </Text>
        ) : null}
      </Column>
      {child ? <ValueRow label={t('myPayments.playerLabel')} value={fullName(child)} /> : null}
      <ValueRow label={t('myPayments.sinceLabel')} value={formatDate(subscription.created_at)} />
      {detailElements(subscription).nextCharge ? (
        <ValueRow
          label={t('myPayments.nextChargeLabel')}
          value={formatDate(subscription.current_period_end) || t('myPayments.nextChargeFallback')}
        />
      ) : null}
    </ListCard>
  );
}
