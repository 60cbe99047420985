import { useState } from 'react';

import type { Subscription, SubscriptionEndReason } from '@/api-client';
import { t, tCode } from '@/i18n';
import { CrudSheet, Notice, SelectField, Text } from '@/ui';

import { endsAtOnce, withPeriodEnd } from './subscriptionRules';

/** The ones that a family may give; the others are the academy's. */
const END_REASONS: SubscriptionEndReason[] = [
  'voluntary_leave',
  'end_of_service',
  'season_pause',
  'switched',
];

type Props = {
  subscription: Subscription;
  isSending: boolean;
  onConfirm: (reason: SubscriptionEndReason) => void;
  onClose: () => void;
};

export function CancellationSheet({ subscription, isSending, onConfirm, onClose }: Props) {
  const [reason, setReason] = useState<SubscriptionEndReason | null>(null);
  const count = subscription.future_club_bookings_count ?? 0;

  return (
    <CrudSheet
      open
      onOpenChange={onClose}
      title={t('myPayments.cancelTitle')}
      saveLabel={t('myPayments.cancelConfirm')}
      saveDisabled={!reason}
      saving={isSending}
      onSave={() => reason && onConfirm(reason)}
      testID="cancel-sheet"
      saveTestID="cancel-confirm"
    >
      <Text tone="secondary" testID="cancel-hint">
        {t(endsAtOnce(subscription) ? 'myPayments.cancelHintNow' : 'myPayments.cancelHint')}
      </Text>
      <Notice
        tone="danger"
        text={t('myPayments.cancelMatriculaWarning')}
        testID="cancel-matricula-warning"
      />
      {count > 0 ? (
        <Notice
          tone="danger"
          icon="calendar"
          text={withPeriodEnd(t('myPayments.cancelBookingsWarning', { count }), subscription)}
          testID="cancel-bookings-warning"
        />
      ) : null}
      <SelectField
        label={t('myPayments.endReason')}
        value={reason}
        onChange={setReason}
        placeholder={t('myPayments.endReasonPlaceholder')}
        options={END_REASONS.map((value) => ({
          value,
          label: tCode('myPayments.endReasons', value),
        }))}
        testID="end-reason"
      />
    </CrudSheet>
  );
}
