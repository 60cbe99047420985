/*
 * Shows how a subscription stands: a pill whose tone turns to danger unless the subscription is in
 * order, and a notice that warns of an overdue payment and can open the invoice. The pill judges
 * the subscription itself, whereas the notice doesn't look at the status, so whoever renders it
 * decides when it is due.
 */
import type { Subscription } from '@/api-client';
import { openCheckout } from '@/features/enrolment';
import { t, tCode } from '@/i18n';
import { Badge, Notice, Text, useAlertingMutation } from '@/ui';

import { isSubscriptionInOrder } from './subscriptionRules';

export function SubscriptionPill({ subscription }: { subscription: Subscription }) {
  return (
    <Badge pill tone={isSubscriptionInOrder(subscription) ? 'accent' : 'danger'}>
      {tCode('myPayments.subStatus', subscription.status)}
    </Badge>
  );
}

type OverdueNoticeProps = { subscription: Subscription; testID: string; payTestID: string };

export function OverdueNotice({ subscription, testID, payTestID }: OverdueNoticeProps) {
  const invoiceUrl = subscription.hosted_invoice_url;
  const openInvoice = useAlertingMutation({
    mutationFn: () => openCheckout(invoiceUrl),
    opensBrowser: true,
    errorAlert: { serverMessage: false },
  });
  // Offered only if there is an invoice URL; without one the warning stands alone.
  const payNow = {
    label: t('myPayments.payNow'),
    variant: 'primary',
    onPress: () => openInvoice.mutate(),
    testID: payTestID,
  } as const;

  return (
    <Notice tone="danger" action={invoiceUrl ? payNow : undefined} testID={testID}>
      <Text variant="small" weight={600} tone="danger">
        {t('myPayments.overdueWarning')}
      </Text>
    </Notice>
  );
}
