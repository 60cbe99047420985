/*
 * Draws the admin's list of payments and decides which sheet lies over it. The page hook supplies
 * the rows, the search text and the paging, and its result is handed on to the row actions, so
 * both work from the same rows. A row reports back through two callbacks, and the payment or
 * transfer it passes is kept in local state until the matching sheet closes.
 */
import { useState } from 'react';

import type { AdminPayment } from '@/api-client';
import { t } from '@/i18n';
import { PAYMENTS_PAGE_SIZE } from '@/queries/payments';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Button, ListCard, LoadingState, Pager, Screen, SearchField, Section } from '@/ui';

import { AdminPaymentRow } from './AdminPaymentRow';
import { AdminPaymentSheet } from './AdminPaymentSheet';
import { TransferSheet, type Transfer } from './TransferSheet';
import { useRowActions, useSeasonPause } from './usePaymentActions';
import { usePaymentsPage } from './usePaymentsPage';

export function AdminPaymentsScreen() {
  const list = usePaymentsPage();
  const actions = useRowActions(list);
  const pause = useSeasonPause();
  // Holds the payment object itself, not its id, so an open sheet keeps its content when a reload
  // or a new search drops the row from the list.
  const [detail, setDetail] = useState<AdminPayment | null>(null);
  const [transfer, setTransfer] = useState<Transfer | null>(null);
  // This return has to stay below the hooks: React needs the same hooks in the same order on each
  // render.
  if (list.isFirstLoad) return <Screen loading />;

  return (
    <BackScreen
      title={t('adminPayments.title')}
      fallback={routes.admin.home}
      testID="admin-payments"
    >
      <Button
        variant="outline"
        full
        icon="pause"
        loading={pause.isBusy()}
        onPress={() => pause.mutate()}
      >
        {t('adminPayments.pauseSeason')}
      </Button>
      <Section title={t('adminPayments.title')} gap="md">
        <SearchField
          value={list.typed}
          onChangeText={list.setTyped}
          placeholder={t('adminPayments.searchPlaceholder')}
          testID="admin-payments-search"
        />
        {list.isLoading ? (
          <LoadingState compact />
        ) : (
          <ListCard emptyText={t('adminPayments.empty')}>
            {list.payments.map((payment) => (
              <AdminPaymentRow
                key={payment.id}
                payment={payment}
                actions={actions}
                disabled={list.isBeingReplaced}
                onOpen={() => setDetail(payment)}
                onTransfer={setTransfer}
              />
            ))}
          </ListCard>
        )}
        <Pager
          page={list.page}
          pageSize={PAYMENTS_PAGE_SIZE}
          total={list.total}
          onPageChange={list.setPage}
          showSinglePage
          testIDPrefix="admin-payments"
        />
      </Section>
      {detail ? <AdminPaymentSheet payment={detail} onClose={() => setDetail(null)} /> : null}
      {transfer ? <TransferSheet {...transfer} onClose={() => setTransfer(null)} /> : null}
    </BackScreen>
  );
}
