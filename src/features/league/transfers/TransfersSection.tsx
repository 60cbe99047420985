/*
 * Shows the transfers of one market window as a list with a status filter, along with the sheets
 * for drafting a transfer and for deciding one. Pressing a row gives its id to the decision, which
 * opens TransferSheet, and the button in the header opens NewTransferSheet through the creator.
 * Both sheets stand beside the list and not inside it, so they do not depend on which rows are
 * drawn.
 */
import { useQuery } from '@tanstack/react-query';
import { useState, type ReactElement } from 'react';

import { queryKeys, type TransferStatus } from '@/api-client';
import { t } from '@/i18n';
import { transfersQuery } from '@/queries/leagueMarket';
import { CardList, Column, EmptyCard, ListRow, LoadingState, space, Text } from '@/ui';

import { FilterField } from '../forms/FilterField';
import { codeOptions, statusLabel } from '../labels';
import { TitleWithButton } from '../SectionWithButton';
import { NewTransferSheet } from './NewTransferSheet';
import { TRANSFER_STATUSES } from './transferRules';
import { TransferSheet } from './TransferSheet';
import { transferRowMeta } from './transferTexts';
import { useNewTransfer } from './useNewTransfer';
import type { SeasonTeams } from './useSeasonTeams';
import { useTransferDecision } from './useTransferDecision';

type Props = {
  windowId: number;
  /**
   * The options fill the selects of the new transfer, and nameOf turns team ids into names in the
   * rows and in the detail sheet.
   */
  teams: SeasonTeams;
  /** What stands above the transfers on their page, and what below: both scroll with them. */
  above: ReactElement;
  below: ReactElement;
};

export function TransfersSection({ windowId, teams, above, below }: Props) {
  // The empty string stands for no status filter and is left out of the query below; choosing
  // 'approved' adds status: 'approved' to the window id.
  const [status, setStatus] = useState<TransferStatus | ''>('');
  const transfers = useQuery(
    transfersQuery({ market_window_id: windowId, ...(status ? { status } : {}) }),
  );
  const decision = useTransferDecision();
  const { openId } = decision;
  // With no transfer open there is no detail key to hand over, so the list is empty instead of
  // holding a key for null.
  const creator = useNewTransfer(windowId, openId ? [queryKeys.league.transfer(openId)] : []);

  // An element and not a component defined in here: a component type created anew on each render
  // would make React remount the header and lose the state of whatever is in above.
  const header = (
    <Column gap="xl">
      {above}
      <Column>
        <TitleWithButton
          title={t('league.market.transfers')}
          button={{
            label: t('league.market.newTransfer'),
            onPress: creator.open,
            testID: 'market-transfer-new',
          }}
        />
        <FilterField<TransferStatus>
          label={t('league.rounds.status')}
          value={status}
          onChange={setStatus}
          options={codeOptions(TRANSFER_STATUSES, statusLabel)}
          testID="market-transfer-status-filter"
        />
      </Column>
    </Column>
  );

  // While the first load runs the items are an empty list, so the empty component also has to
  // cover loading; without that check the "no transfers" text would flash before the rows.
  return (
    <>
      <CardList
        items={transfers.data ?? []}
        renderItem={(transfer) => (
          <ListRow
            title={transfer.subject_label ?? ''}
            titleLines={1}
            onPress={() => decision.open(transfer.id)}
            testID={`market-transfer-row-${transfer.id}`}
          >
            <Text variant="caption" testID={`market-transfer-meta-${transfer.id}`}>
              {transferRowMeta(transfer, teams.nameOf)}
            </Text>
          </ListRow>
        )}
        ListHeaderComponent={header}
        ListEmptyComponent={
          transfers.isLoading ? (
            <LoadingState compact />
          ) : (
            <EmptyCard text={t('league.market.transfersEmpty')} testID="market-transfers-empty" />
          )
        }
        ListFooterComponent={below}
        ListFooterComponentStyle={{ marginTop: space.xl, gap: space.xl }}
        gap="md"
      />
      <NewTransferSheet editor={creator} teams={teams.options} />
      <TransferSheet decision={decision} teamName={teams.nameOf} />
    </>
  );
}
