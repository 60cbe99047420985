import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { queryKeys, type TransferStatus } from '@/api-client';
import { t } from '@/i18n';
import { transfersQuery } from '@/queries/leagueMarket';
import { ListRow, Text } from '@/ui';

import { FilterField } from '../forms/FilterField';
import { codeOptions, statusLabel } from '../labels';
import { SectionWithButton } from '../SectionWithButton';
import { LoadedRows } from './LoadedRows';
import { NewTransferSheet } from './NewTransferSheet';
import { TRANSFER_STATUSES } from './transferRules';
import { TransferSheet } from './TransferSheet';
import { transferRowMeta } from './transferTexts';
import { useNewTransfer } from './useNewTransfer';
import type { SeasonTeams } from './useSeasonTeams';
import { useTransferDecision } from './useTransferDecision';

export function TransfersSection({ windowId, teams }: { windowId: number; teams: SeasonTeams }) {
  const [status, setStatus] = useState<TransferStatus | ''>('');
  const transfers = useQuery(
    transfersQuery({ market_window_id: windowId, ...(status ? { status } : {}) }),
  );
  const decision = useTransferDecision();
  const { openId } = decision;
  const creator = useNewTransfer(windowId, openId ? [queryKeys.league.transfer(openId)] : []);

  return (
    <SectionWithButton
      title={t('league.market.transfers')}
      button={{
        label: t('league.market.newTransfer'),
        onPress: creator.open,
        testID: 'market-transfer-new',
      }}
    >
      <FilterField<TransferStatus>
        label={t('league.rounds.status')}
        value={status}
        onChange={setStatus}
        options={codeOptions(TRANSFER_STATUSES, statusLabel)}
        testID="market-transfer-status-filter"
      />
      <LoadedRows
        list={transfers}
        emptyText={t('league.market.transfersEmpty')}
        emptyTestID="market-transfers-empty"
        renderRow={(transfer) => (
          <ListRow
            key={transfer.id}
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
      />
      <NewTransferSheet editor={creator} teams={teams.options} />
      <TransferSheet decision={decision} teamName={teams.nameOf} />
    </SectionWithButton>
  );
}
