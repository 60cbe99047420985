/*
 * Draws one payment as a pressable row, with its texts taken from paymentRules and its amount and
 * status on the right. Pressing it only calls onOpen; the parent decides what opens.
 */
import type { Payment } from '@/api-client';
import { t, tCode } from '@/i18n';
import { formatEuros } from '@/lib/money';
import { Badge, Column, ListRow, Text } from '@/ui';

import { paymentLine, paymentTitle } from './paymentRules';

/**
 * The badge is green-lit by 'succeeded' alone: any other status takes the danger tone. The gift
 * note needs a discount of exactly 100, so a payment at 50 shows none.
 */
export function PaymentRow({ payment, onOpen }: { payment: Payment; onOpen: () => void }) {
  return (
    <ListRow
      title={paymentTitle(payment)}
      sub={paymentLine(payment)}
      right={
        <Column align="end" gap="xs">
          <Text variant="strong">{formatEuros(payment.amount_cents)}</Text>
          <Badge pill tone={payment.status === 'succeeded' ? 'accent' : 'danger'}>
            {tCode('myPayments.status', payment.status)}
          </Badge>
        </Column>
      }
      onPress={onOpen}
      testID={`payment-row-${payment.id}`}
    >
      {payment.discount_percent === 100 ? (
        <Text variant="caption" tone="accent" testID={`payment-granted-${payment.id}`}>
          {t('myPayments.grantedNote')}
        </Text>
      ) : null}
    </ListRow>
  );
}
