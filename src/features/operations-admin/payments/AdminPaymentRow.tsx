/*
 * Shows one payment in the administrator's list, with the actions it allows beneath. Tapping the
 * lines opens the details. The buttons stand outside that area, and each appears only if
 * `paymentRules` or the payment's own fields give it something to act on. Mutations and their busy
 * state come from the parent through `actions`.
 */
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
import type { RowActions } from './usePaymentActions';

type Props = {
  payment: AdminPayment;
  actions: RowActions;
  /**
   * Blocks the action buttons, not the tap that opens the details.
   */
  disabled: boolean;
  onOpen: () => void;
  onTransfer: (transfer: Transfer) => void;
};

/**
 * What is left after taking out `onOpen` is just what `Buttons` needs.
 */
export function AdminPaymentRow({ payment, onOpen, ...buttons }: Props) {
  const { id } = payment;
  // Compared with null and not for truth, so a failure with an empty text would still colour the
  // row and show its badge.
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
      <Buttons payment={payment} {...buttons} />
    </Column>
  );
}

function Buttons({ payment, actions, disabled, onTransfer }: Omit<Props, 'onOpen'>) {
  // Busy state is looked up by different ids: a refund by payment, an injury or a transfer by
  // subscription.
  const { refund, injury, isTransferring } = actions;
  const { id, player_id: playerId, injury_pending: injured } = payment;
  const refundable = refundableCents(payment) > 0;
  // Decides on two buttons. The injury one needs only the subscription, the transfer one also a
  // player.
  const subscriptionId = runningSubscriptionId(payment);
  // With 0 cents to refund and no running subscription there is no button, so the empty row and
  // its spacing are left out.
  if (!refundable && !subscriptionId) return null;

  return (
    <Row wrap justify="end">
      {refundable ? (
        <Button
          variant="outline"
          size="sm"
          disabled={disabled}
          loading={refund.isBusy(id)}
          onPress={() => refund.mutate(payment)}
          testID={`refund-${id}`}
        >
          {t('adminPayments.refund')}
        </Button>
      ) : null}
      {subscriptionId ? (
        <Button
          variant={injured ? 'primary' : 'outline'}
          size="sm"
          disabled={disabled}
          loading={injury.isBusy(subscriptionId)}
          onPress={() => injury.ask(payment, subscriptionId)}
          testID={`injury-${id}`}
        >
          {t(injured ? 'adminPayments.injury.activeShort' : 'adminPayments.injury.short')}
        </Button>
      ) : null}
      {subscriptionId && playerId ? (
        <Button
          variant="outline"
          size="sm"
          disabled={disabled || isTransferring(subscriptionId)}
          onPress={() => onTransfer({ payment, subscriptionId, playerId })}
          testID={`transfer-${id}`}
        >
          {t('adminPayments.transfer.short')}
        </Button>
      ) : null}
    </Row>
  );
}

const styles = StyleSheet.create({
  failed: { backgroundColor: T.redSoft },
  lines: { gap: space.xxs },
});
