/*
 * Shows one payment in a sheet: the label and value pairs from paymentDetails as rows, then
 * buttons that lead to what was paid for. The session and subscription buttons depend on the ids
 * the payment carries, so a payment with neither leaves just the close button. The component keeps
 * no state of its own; the parent decides whether it is open, and leaving by a link or closing
 * both go through onClose.
 */
import { router } from 'expo-router';

import type { Payment } from '@/api-client';
import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { Button, Column, Sheet, ValueRow } from '@/ui';

import { paymentDetails } from './paymentRules';

export function PaymentDetailSheet({
  payment,
  onClose,
}: {
  payment: Payment;
  onClose: () => void;
}) {
  const { session_id: sessionId, subscription_id: subscriptionId } = payment;

  // Closes before pushing, so that the sheet is not still open over the payments when the user
  // comes back from the new page.
  function leaveFor(path: string) {
    onClose();
    router.push(path);
  }

  return (
    <Sheet title={t('myPayments.detail.title')} onClose={onClose} gap="md" testID="payment-detail">
      {paymentDetails(payment).map(([label, value], index) => (
        <ValueRow key={index} label={label} value={value} />
      ))}
      <Column>
        {sessionId ? (
          <Button
            full
            onPress={() =>
              leaveFor(
                routes.sessions.detail(sessionId, {
                  from: '/compte/pagaments',
                  player_id: payment.player_id,
                }),
              )
            }
            testID="payment-detail-session"
          >
            {t('myPayments.detail.goSession')}
          </Button>
        ) : null}
        {subscriptionId ? (
          <Button
            variant="outline"
            full
            onPress={() => leaveFor(routes.account.subscription(subscriptionId))}
            testID="payment-detail-subscription"
          >
            {t('myPayments.detail.goSubscription')}
          </Button>
        ) : null}
        <Button variant="ghost" full onPress={onClose}>
          {t('common.close')}
        </Button>
      </Column>
    </Sheet>
  );
}
