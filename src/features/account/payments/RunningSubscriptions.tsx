/*
 * Lists the subscriptions that have not ended, in one section per child, with those of the account
 * itself under their own heading. The list from the parent is filtered first, then grouped by
 * agrupaSubsPerFill against the children in the player store, and each group is drawn with
 * SubscriptionRow. A row leads to its subscription's page, and an overdue one carries its notice
 * underneath.
 */
import { router } from 'expo-router';

import type { Subscription } from '@/api-client';
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { routes } from '@/shell/routes';
import { usePlayerStore } from '@/store/player.store';
import { Column, ListCard, ListRow, Section, space } from '@/ui';

import { isSubscriptionOverdue, priceLine } from '../subscription/subscriptionRules';
import { OverdueNotice, SubscriptionPill } from '../subscription/subscriptionStatus';
import { agrupaSubsPerFill } from './agrupaSubsPerFill';

type Props = {
  /** Undefined when they could not be loaded. */
  subscriptions: Subscription[] | undefined;
};

export function RunningSubscriptions({ subscriptions }: Props) {
  const players = usePlayerStore((state) => state.players);
  // Undefined means a failed load, not an empty list. Treating both alike would tell a paying
  // family that it has no subscriptions.
  if (!subscriptions) return <ListCard emptyText={t('common.loadError')} />;

  // A subscription whose end is only scheduled still has a null ended_at, so it stays listed and
  // its row mentions the cancellation.
  const running = subscriptions.filter(({ ended_at }) => ended_at === null);
  if (running.length === 0) return <ListCard emptyText={t('myPayments.noSubscriptions')} />;

  // At most one group has no child, so the fixed key 'compte' cannot occur twice.
  return agrupaSubsPerFill(running, players).map(({ child, subscriptions: ofChild }) => (
    <Section
      key={child?.id ?? 'compte'}
      title={child ? child.first_name : t('myPayments.accountSubscriptions')}
      testID={`subs-group-${child?.id ?? 'compte'}`}
    >
      <ListCard>
        {ofChild.map((subscription) => (
          <SubscriptionRow key={subscription.id} subscription={subscription} />
        ))}
      </ListCard>
    </Section>
  ));
}

/**
 * The optional notes come as false or an empty value when they do not apply. With pending_price_id
 * 11 and end_reason 'switched', the line reads '62,00 €/mes · canvi pendent · Baixa a final de
 * mes'.
 */
function SubscriptionRow({ subscription }: { subscription: Subscription }) {
  const { id } = subscription;

  return (
    <>
      <ListRow
        title={subscription.plan?.name ?? ''}
        sub={joinWithDots(
          priceLine(subscription),
          subscription.pending_price_id != null && t('changePlan.pendingShort'),
          subscription.end_reason && t('myPayments.cancelScheduled'),
        )}
        right={<SubscriptionPill subscription={subscription} />}
        onPress={() => router.push(routes.account.subscription(id))}
        testID={`sub-row-${id}`}
      />
      {isSubscriptionOverdue(subscription) ? (
        <Column padX="md" style={{ paddingBottom: space.md }}>
          <OverdueNotice
            subscription={subscription}
            testID={`overdue-${id}`}
            payTestID={`pay-now-${id}`}
          />
        </Column>
      ) : null}
    </>
  );
}
