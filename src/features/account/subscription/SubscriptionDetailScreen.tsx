/*
 * Shows the subscription that useLinkedSubscription finds as a summary, its notices and its
 * actions, or a not-found text if there is none. The screen's test id is set only when a
 * subscription is there, so waiting for it means waiting for the content.
 */
import { Fragment } from 'react';

import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { EmptyState } from '@/ui';

import { SubscriptionActions } from './SubscriptionActions';
import { SubscriptionBanners } from './SubscriptionBanners';
import { SubscriptionSummary } from './SubscriptionSummary';
import { useLinkedSubscription } from './useLinkedSubscription';

export function SubscriptionDetailScreen() {
  // The id serves as key below: another subscription mounts the three parts afresh, so no open
  // sheet or chosen reason carries over to it.
  const { subscription, isLoading } = useLinkedSubscription();

  return (
    <BackScreen
      title={t('myPayments.detailTitle')}
      fallback={routes.account.home}
      loading={isLoading}
      testID={subscription && 'subscription-detail'}
    >
      {subscription ? (
        <Fragment key={subscription.id}>
          <SubscriptionSummary subscription={subscription} />
          <SubscriptionBanners subscription={subscription} />
          <SubscriptionActions subscription={subscription} />
        </Fragment>
      ) : (
        <EmptyState icon="search" text={t('myPayments.detailNotFound')} />
      )}
    </BackScreen>
  );
}
