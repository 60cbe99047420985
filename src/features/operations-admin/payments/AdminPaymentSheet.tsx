/*
 * Shows one payment in full, followed by the trace of its enrolment if there is one. Nothing can
 * be edited: the sheet's save button is labelled as a close button, and it calls `onClose` just as
 * dismissing the sheet does.
 */
import { unwrapList, type AdminPayment } from '@/api-client';
import { t, tCode } from '@/i18n';
import { Column, CrudSheet, ListCard, Section, Text, ValueRow } from '@/ui';

import { adminPaymentDetails, traceLine } from './paymentRules';

type Props = { payment: AdminPayment; onClose: () => void };

/**
 * The sheet is open for as long as it is rendered, so the parent closes it by no longer rendering
 * it.
 */
export function AdminPaymentSheet({ payment, onClose }: Props) {
  // An empty trace drops the whole section, title included. Any outcome other than `enrolled` is
  // shown as a failure.
  const trace = unwrapList(payment.enrollment_trace);

  return (
    <CrudSheet
      open
      onOpenChange={onClose}
      title={t('adminPayments.detailTitle')}
      saveLabel={t('common.close')}
      onSave={onClose}
      testID="admin-payment-detail"
    >
      <Column gap="md">
        {adminPaymentDetails(payment).map(([label, value], position) => (
          <ValueRow key={position} label={label} value={value} />
        ))}
      </Column>
      {trace.length > 0 ? (
        <Section title={t('adminPayments.trace.title')}>
          <ListCard>
            {trace.map((step, position) => (
              <Column key={position} gap="xxs" pad="md">
                <Text variant="strong" tone={step.outcome === 'enrolled' ? 'accent' : 'danger'}>
                  {tCode('adminPayments.trace.outcome', step.outcome)}
                </Text>
                <Text variant="caption" numberOfLines={3}>
                  {traceLine(step)}
                </Text>
              </Column>
            ))}
          </ListCard>
        </Section>
      ) : null}
    </CrudSheet>
  );
}
