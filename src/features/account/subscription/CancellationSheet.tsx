/*
 * Shows the form in which a family ends a subscription: when the end takes effect, what is lost by
 * it, and a choice of reason. It keeps no state of its own. The cancellation prop brings the form
 * and the sheet's wiring, a chosen reason goes back through its change function, and the new value
 * returns with the next render.
 */
import type { Subscription, SubscriptionEndReason } from '@/api-client';
import { t, tCode } from '@/i18n';
import { CrudSheet, Notice, SelectField, Text, type SheetForm } from '@/ui';

import { endsAtOnce, withPeriodEnd } from './subscriptionRules';
import type { CancellationForm } from './useSubscriptionActions';

/** The ones that a family may give; the others are the academy's. */
const END_REASONS: SubscriptionEndReason[] = [
  'voluntary_leave',
  'end_of_service',
  'season_pause',
  'switched',
];

type Props = {
  subscription: Subscription;
  cancellation: SheetForm<CancellationForm, Subscription>;
};

export function CancellationSheet({ subscription, cancellation }: Props) {
  // The save button stays disabled while there is no reason, so the form cannot be confirmed
  // before one of the four is chosen.
  const { reason } = cancellation.form;
  // A missing count is taken as zero, which hides the bookings warning. With a count of 2 the
  // warning shows, followed by the last day of the paid period if that is known.
  const count = subscription.future_club_bookings_count ?? 0;

  return (
    <CrudSheet
      {...cancellation.sheet}
      title={t('myPayments.cancelTitle')}
      saveLabel={t('myPayments.cancelConfirm')}
      saveDisabled={!reason}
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
        onChange={(chosen) => cancellation.change({ reason: chosen })}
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
