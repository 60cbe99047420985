import { StyleSheet } from 'react-native';

import type { AdminPayment } from '@/api-client';
import { t } from '@/i18n';
import { joinFilled } from '@/lib/text';
import { Button, Column, Row, space, T, Tappable, Text } from '@/ui';

import {
  chargeLine,
  conceptOf,
  enrollFailure,
  payerLine,
  pendingInjuryLine,
  refundableCents,
  runningSubscriptionId,
} from './paymentRules';
import type { Transfer } from './TransferSheet';
import { useInjuryDiscount, useRefund } from './usePaymentActions';

type Props = {
  payment: AdminPayment;
  onOpen: () => void;
  onTransfer: (transfer: Transfer) => void;
};

export function AdminPaymentRow({ payment, onOpen, onTransfer }: Props) {
  const { id } = payment;
  const failure = enrollFailure(payment);

  return (
    <Column padX="lg" padY="md" style={failure !== null && styles.failed}>
      <Tappable onPress={onOpen} testID={`payment-row-${id}`} style={styles.lines}>
        <Text variant="strong">{conceptOf(payment)}</Text>
        {failure === null ? null : (
          <Text variant="caption" tone="danger" weight={700} testID={`enroll-failed-${id}`}>
            {joinFilled(' — ', [t('adminPayments.enrollFailed.badge'), failure])}
          </Text>
        )}
        <Text variant="caption">{chargeLine(payment)}</Text>
        <Text variant="caption" numberOfLines={1}>
          {payerLine(payment)}
        </Text>
        {payment.injury_pending ? (
          <Text variant="caption" tone="accent" testID={`injury-pending-${id}`}>
            {pendingInjuryLine(payment)}
          </Text>
        ) : null}
      </Tappable>
      <Actions payment={payment} onTransfer={onTransfer} />
    </Column>
  );
}

function Actions({ payment, onTransfer }: Omit<Props, 'onOpen'>) {
  const refundable = refundableCents(payment) > 0;
  const subscriptionId = runningSubscriptionId(payment);
  const playerId = payment.player_id;
  if (!refundable && !subscriptionId) return null;

  return (
    <Row wrap justify="end">
      {refundable ? <RefundButton payment={payment} /> : null}
      {subscriptionId ? <InjuryButton payment={payment} subscriptionId={subscriptionId} /> : null}
      {subscriptionId && playerId ? (
        <Button
          variant="outline"
          size="sm"
          onPress={() => onTransfer({ payment, subscriptionId, playerId })}
          testID={`transfer-${payment.id}`}
        >
          {t('adminPayments.transfer.short')}
        </Button>
      ) : null}
    </Row>
  );
}

function RefundButton({ payment }: Pick<Props, 'payment'>) {
  const refund = useRefund(payment);

  return (
    <Button
      variant="outline"
      size="sm"
      loading={refund.isPending}
      onPress={refund.ask}
      testID={`refund-${payment.id}`}
    >
      {t('adminPayments.refund')}
    </Button>
  );
}

function InjuryButton({ payment, subscriptionId }: Omit<Transfer, 'playerId'>) {
  const discount = useInjuryDiscount(payment, subscriptionId);
  const pending = payment.injury_pending;

  return (
    <Button
      variant={pending ? 'primary' : 'outline'}
      size="sm"
      loading={discount.isPending}
      onPress={discount.ask}
      testID={`injury-${payment.id}`}
    >
      {t(pending ? 'adminPayments.injury.activeShort' : 'adminPayments.injury.short')}
    </Button>
  );
}

const styles = StyleSheet.create({
  failed: { backgroundColor: T.redSoft },
  lines: { gap: space.xxs },
});
