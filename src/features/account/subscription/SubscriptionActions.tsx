/*
 * Offers what a family can do with a subscription: resume it, change its plan or cancel it, or
 * else read that the academy manages it. The rules in detailElements decide what shows, and the
 * hooks of useSubscriptionActions do the work. Resuming and cancelling are disabled while the row
 * is busy; changing the plan only leads to another screen.
 */
import { router } from 'expo-router';

import type { Subscription } from '@/api-client';
import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { Button, Notice, Section, useBusyRows } from '@/ui';

import { CancellationSheet } from './CancellationSheet';
import { detailElements } from './subscriptionRules';
import { SUBSCRIPTION, useCancelSubscription, useResume } from './useSubscriptionActions';

export function SubscriptionActions({ subscription }: { subscription: Subscription }) {
  const shows = detailElements(subscription);
  // Looked up by the subscription's id, so both buttons follow the state of this row. The loading
  // look of the resume button comes from its own hook instead.
  const isBusy = useBusyRows(SUBSCRIPTION)(subscription.id);
  const { resume, isPending: isResuming } = useResume(subscription);
  // The sheet below is rendered whether or not the cancel button shows, so it does not vanish
  // along with the button when the subscription's state changes while it is open.
  const cancellation = useCancelSubscription(subscription);

  return (
    <Section title={t('myPayments.actions')}>
      {shows.scheduledCancellation ? (
        <Button full disabled={isBusy} loading={isResuming} onPress={resume} testID="detail-resume">
          {t('myPayments.resumeCta')}
        </Button>
      ) : null}
      {shows.changePlan ? (
        <Button
          full
          variant={shows.scheduledCancellation ? 'outline' : 'primary'}
          onPress={() => router.push(routes.account.changePlan(subscription.id))}
          testID="detail-change-plan"
        >
          {t('myPayments.changePlanCta')}
        </Button>
      ) : null}
      {shows.managedNotice ? (
        <Notice
          tone="neutral"
          text={t('myPayments.managedByAcademy')}
          testID="detail-managed-by-academy"
        />
      ) : null}
      {shows.cancel ? (
        <Button
          full
          variant="dangerSoft"
          disabled={isBusy}
          onPress={() => cancellation.openFor(subscription)}
          testID="detail-cancel"
        >
          {t('myPayments.cancelSub')}
        </Button>
      ) : null}
      <CancellationSheet subscription={subscription} cancellation={cancellation} />
    </Section>
  );
}
