/*
 * Shows one existing transfer with its price and lets an admin approve or reject it. The decision
 * object holds the open id, the loaded transfer, the reason and both actions, and this sheet only
 * maps them to controls. Approving is the sheet's save action, while rejecting has its own button
 * below the reason. The facts and the quote are both read from the same transfer.
 */
import type { MarketTransfer } from '@/api-client';
import { t } from '@/i18n';
import {
  Button,
  CrudSheet,
  Input,
  ListCard,
  Notice,
  SheetField,
  UntilFilled,
  ValueRow,
} from '@/ui';

import { durationLabel, kindLabel, statusLabel } from '../labels';
import { QuotePanel } from './QuotePanel';
import { readQuoteBlock } from './quoteRules';
import { coinsLabel, type TeamNameLookup } from './transferTexts';
import type { TransferDecision } from './useTransferDecision';

type Props = { decision: TransferDecision; teamName: TeamNameLookup };

export function TransferSheet({ decision, teamName }: Props) {
  // The transfer can be missing while the sheet is open, as when its load fails; the title then
  // falls back to the general one, and the facts and the quote stay out.
  const { transfer, isUndecided } = decision;

  // Opening follows openId and not the transfer, so the sheet is up before the data arrives and
  // can report a failed load. Approving needs both isUndecided and canApprove. Once the transfer
  // is decided, the reason and the reject button disappear, while the approve button stays but is
  // disabled. A transfer that was already done is reported as a notice and not as an error.
  return (
    <CrudSheet
      open={decision.openId !== null}
      onOpenChange={decision.close}
      title={transfer?.subject_label ?? t('league.market.transfers')}
      saveLabel={t('league.market.approve')}
      onSave={decision.approve}
      saveDisabled={!isUndecided || !decision.canApprove}
      saving={decision.isApproving}
      error={decision.error}
      notice={
        decision.wasAlreadyDone ? (
          <Notice text={t('league.market.alreadyDone')} testID="market-detail-info" />
        ) : null
      }
      testID="market-detail-sheet"
      saveTestID="market-detail-approve"
      errorTestID="market-detail-error"
    >
      <UntilFilled filling={decision.filling}>
        {transfer ? <TransferFacts transfer={transfer} teamName={teamName} /> : null}
      </UntilFilled>
      <QuotePanel block={readQuoteBlock(transfer)} idPrefix="market-detail" />
      {isUndecided ? (
        <>
          <SheetField label={t('league.market.rejectReason')}>
            <Input
              value={decision.reason}
              onChangeText={decision.setReason}
              testID="market-detail-reject-reason"
            />
          </SheetField>
          <Button
            full
            variant="dangerSoft"
            disabled={!decision.canReject}
            loading={decision.isRejecting}
            onPress={decision.reject}
            testID="market-detail-reject"
          >
            {t('league.market.reject')}
          </Button>
        </>
      ) : null}
    </CrudSheet>
  );
}

type FactsProps = { transfer: MarketTransfer; teamName: TeamNameLookup };

/**
 * A transfer without an origin team shows "—", and a team that the lookup does not know shows its
 * id. The status and cost rows have test ids because they are the ones checked from outside or
 * likely to change after a decision.
 */
function TransferFacts({ transfer, teamName }: FactsProps) {
  return (
    <ListCard>
      <ValueRow label={t('league.market.fromTeam')} value={teamName(transfer.from_team_id)} />
      <ValueRow label={t('league.market.toTeam')} value={teamName(transfer.to_team_id)} />
      <ValueRow label={t('league.market.kind')} value={kindLabel(transfer.transfer_kind)} />
      <ValueRow label={t('league.market.duration')} value={durationLabel(transfer.duration_type)} />
      <ValueRow
        label={t('league.rounds.status')}
        value={statusLabel(transfer.status)}
        valueTestID="market-detail-status"
      />
      <ValueRow
        label={t('league.market.finalCost')}
        value={coinsLabel(transfer.final_cost)}
        valueTestID="market-detail-cost"
      />
    </ListCard>
  );
}
