import { router } from 'expo-router';
import { useState } from 'react';

import type { Subscription } from '@/api-client';
import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { Button, Notice, Section } from '@/ui';

import { CancellationSheet } from './CancellationSheet';
import { detailElements } from './subscriptionRules';
import { useCancelSubscription, useResume } from './useSubscriptionActions';

export function SubscriptionActions({ subscription }: { subscription: Subscription }) {
  const shows = detailElements(subscription);
  const [isSheetOpen, setSheetOpen] = useState(false);
  const resume = useResume(subscription);
  // It outlives the sheet, so that reopening the sheet cannot send a second request.
  const cancel = useCancelSubscription(subscription, () => setSheetOpen(false));

  return (
    <Section title={t('myPayments.actions')}>
      {shows.scheduledCancellation ? (
        <Button full loading={resume.isPending} onPress={resume.ask} testID="detail-resume">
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
        <Button full variant="dangerSoft" onPress={() => setSheetOpen(true)} testID="detail-cancel">
          {t('myPayments.cancelSub')}
        </Button>
      ) : null}
      {isSheetOpen ? (
        <CancellationSheet
          subscription={subscription}
          isSending={cancel.isPending}
          onConfirm={cancel.mutate}
          onClose={() => setSheetOpen(false)}
        />
      ) : null}
    </Section>
  );
}
