/*
 * Stacks the notices above a subscription's actions: trial, pending plan change, scheduled
 * cancellation and overdue payment. The first three follow detailElements and the last
 * isSubscriptionOverdue. These conditions are not exclusive, so several notices can show together,
 * and none at all is possible too.
 */
import type { Subscription } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { Notice, Text } from '@/ui';

import {
  detailElements,
  isSubscriptionOverdue,
  pendingChangeText,
  pendingTargetText,
  withPeriodEnd,
} from './subscriptionRules';
import { OverdueNotice } from './subscriptionStatus';
import { useDropPendingChange } from './useSubscriptionActions';

type Props = { subscription: Subscription };

export function SubscriptionBanners({ subscription }: Props) {
  // A trial with a pending price, for instance, shows both its notices. Overdue is asked apart
  // from these flags because an active subscription with one failed payment counts as overdue as
  // well.
  const shows = detailElements(subscription);

  return (
    <>
      {shows.trial ? (
        <Notice
          icon="calendar"
          text={t('myPayments.trialReserveInfo', {
            date: formatDate(subscription.current_period_end),
          })}
          testID="detail-trial"
        />
      ) : null}
      {shows.pendingChange ? <PendingChange subscription={subscription} /> : null}
      {shows.scheduledCancellation ? (
        <Notice
          tone="danger"
          icon="log-out"
          text={withPeriodEnd(t('myPayments.cancelScheduledInfo'), subscription)}
          testID="detail-cancel-scheduled"
        />
      ) : null}
      {isSubscriptionOverdue(subscription) ? (
        <OverdueNotice
          subscription={subscription}
          testID="detail-overdue"
          payTestID="detail-pay-now"
        />
      ) : null}
    </>
  );
}

/**
 * A component of its own, so that the hook for dropping the change runs only while there is a
 * change to drop.
 */
function PendingChange({ subscription }: Props) {
  const { dropChange, isBusy } = useDropPendingChange(subscription);
  // Null when the new plan's name is not known, and then the notice keeps just its main text. A
  // known plan without a price still gets its line, with a dash for the amount.
  const target = pendingTargetText(subscription);

  return (
    <Notice
      tone="warning"
      icon="clock"
      text={pendingChangeText(subscription)}
      action={{
        label: t('changePlan.cancelPendingCta'),
        variant: 'outline',
        disabled: isBusy,
        onPress: dropChange,
        testID: 'cancel-pending-change',
      }}
      testID="detail-pending-change"
    >
      {target ? (
        <Text variant="small" tone="primary" weight={600} testID="detail-pending-target">
          {target}
        </Text>
      ) : null}
    </Notice>
  );
}
