/*
 * Shows the payments of the account by month, below the running subscriptions and a button for a
 * new enrolment. Two independent queries feed the screen: payments are grouped into the list, and
 * subscriptions go to its header. Pressing a row stores that payment in state, which opens the
 * detail sheet; closing the sheet clears it.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useState } from 'react';

import type { Payment } from '@/api-client';
import { t } from '@/i18n';
import { isFirstLoad } from '@/lib/loadState';
import { paymentsQuery } from '@/queries/payments';
import { subscriptionsQuery } from '@/queries/subscriptions';
import { BackScreen } from '@/shell/back';
import { useScreenChildId } from '@/shell/family/screenChild';
import { routes } from '@/shell/routes';
import { Button, Column, Eyebrow, GroupedList, ListCard, Text } from '@/ui';

import { PaymentDetailSheet } from './PaymentDetailSheet';
import { PaymentRow } from './PaymentRow';
import { groupByMonth } from './paymentRules';
import { RunningSubscriptions } from './RunningSubscriptions';

export function MyPaymentsScreen() {
  const subscriptions = useQuery(subscriptionsQuery());
  const payments = useQuery(paymentsQuery());
  // Holds the payment itself, not its id, so the sheet keeps its content even if a refresh changes
  // the list beneath it.
  const [opened, setOpened] = useState<Payment | null>(null);

  // The first load waits for both queries, so the header and the list appear together. If payments
  // fail, `?? []` gives an empty list, and the empty text then reports the error instead of
  // claiming that there are no payments. The subscriptions are passed on as they are, undefined
  // included.
  return (
    <BackScreen
      title={t('myPayments.title')}
      fallback={routes.account.home}
      loading={isFirstLoad(subscriptions) || isFirstLoad(payments)}
      scroll={false}
    >
      <GroupedList
        testID="my-payments"
        gap="md"
        refreshable
        groups={groupByMonth(payments.data ?? []).map((month) => ({
          key: month.key,
          heading: <MonthHeading label={month.label} />,
          items: month.payments,
        }))}
        renderItem={(payment) => <PaymentRow payment={payment} onOpen={() => setOpened(payment)} />}
        ListHeaderComponent={
          <Column gap="xl">
            <NewEnrolmentButton />
            <Column gap="md">
              <Heading text={t('myPayments.subscriptions')} />
              <RunningSubscriptions subscriptions={subscriptions.data} />
            </Column>
            <Heading text={t('myPayments.history')} />
          </Column>
        }
        ListEmptyComponent={
          <ListCard emptyText={t(payments.data ? 'myPayments.noPayments' : 'common.loadError')} />
        }
      />
      {opened ? <PaymentDetailSheet payment={opened} onClose={() => setOpened(null)} /> : null}
    </BackScreen>
  );
}

function MonthHeading({ label }: { label: string }) {
  return (
    <Column padX="xs">
      <Eyebrow role="heading">{label}</Eyebrow>
    </Column>
  );
}

function Heading({ text }: { text: string }) {
  return (
    <Column padX="xs">
      <Text variant="heading" role="heading">
        {text}
      </Text>
    </Column>
  );
}

function NewEnrolmentButton() {
  const childId = useScreenChildId();
  // An enrolment is made for one child, so without a child on the screen there is no button.
  // `from` hands this screen's route to the enrolment.
  if (!childId) return null;

  return (
    <Button
      full
      icon="plus"
      onPress={() => router.push(routes.enroll(childId, { from: routes.account.payments }))}
    >
      {t('enroll.title')}
    </Button>
  );
}
