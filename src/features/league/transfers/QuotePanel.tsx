/*
 * Shows how a transfer's price is made up and how its coins are divided. The block arrives already
 * normalised by readQuoteBlock: PriceParts lists the factors, Settlement draws the payers, the
 * receivers and any extras, and settlementCheck decides which message about the sums appears. The
 * idPrefix runs through the test ids, so the sheet for a new transfer and the one for an existing
 * transfer can both use the panel without clashing.
 */
import type { SettlementLine, TransferQuote } from '@/api-client';
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { Column, ListCard, ListRow, Section, Text, ValueRow } from '@/ui';

import { durationLabel, kindLabel, modeLabel } from '../labels';
import { settlementCheck, type QuoteBlock } from './quoteRules';
import { coinsLabel } from './transferTexts';

/** Where a transfer's price comes from, who pays it and who receives it. */
export function QuotePanel({ block, idPrefix }: { block: QuoteBlock | null; idPrefix: string }) {
  // With no quote to show, the headings and the sum message are left out as well.
  if (!block) return null;
  const { quote, payers, receivers, extras } = block;

  // With a cost of 120, payers of 80 and 40 and receivers of 100 and 20 give the good message,
  // while payers of 80 and 30 reach only 110 and give the bad one. The extras are not passed to
  // the check. A bad sum is just a warning here and disables nothing.
  return (
    <Column gap="lg" testID={`${idPrefix}-quote`}>
      <Section title={t('league.market.previewTitle')}>
        <PriceParts quote={quote} idPrefix={`${idPrefix}-quote`} />
        <Text variant="caption" tone="tertiary" testID={`${idPrefix}-quote-formula`}>
          {quote.formula}
        </Text>
      </Section>
      <Settlement title={t('league.market.payers')} lines={payers} idPrefix={`${idPrefix}-payer`} />
      <Settlement
        title={t('league.market.receivers')}
        lines={receivers}
        idPrefix={`${idPrefix}-receiver`}
      />
      {settlementCheck(quote.final_cost, payers, receivers).ok ? (
        <Text variant="small" tone="accent" testID={`${idPrefix}-sum-ok`}>
          {t('league.market.sumOk')}
        </Text>
      ) : (
        <Text variant="small" tone="danger" weight={700} testID={`${idPrefix}-sum-bad`}>
          {t('league.market.sumBad')}
        </Text>
      )}
      {extras.length > 0 ? (
        <Settlement
          title={t('league.market.freedomCard')}
          lines={extras}
          idPrefix={`${idPrefix}-extra`}
        />
      ) : null}
    </Column>
  );
}

/**
 * Most rows join an amount or a code with what explains it: a base value of 80 at position 3 reads
 * "80 TC · 3è classificat". Without a standing position the second part is false and joinWithDots
 * drops it. The freedom row is left out altogether when its factor is null or undefined, though a
 * factor of 0 would be shown. The prefix received already ends in "-quote", which gives ids such
 * as market-new-quote-final.
 */
function PriceParts({ quote, idPrefix }: { quote: TransferQuote; idPrefix: string }) {
  const position = quote.standing_position;

  return (
    <ListCard>
      <ValueRow
        label={t('league.market.finalCost')}
        value={coinsLabel(quote.final_cost)}
        valueTestID={`${idPrefix}-final`}
      />
      <ValueRow
        label={t('league.market.baseValue')}
        value={joinWithDots(
          coinsLabel(quote.base_value),
          position != null && t('league.market.standingPosition', { position }),
        )}
        valueTestID={`${idPrefix}-base`}
      />
      <ValueRow
        label={t('league.market.kindModifier')}
        value={joinWithDots(kindLabel(quote.transfer_kind), quote.kind_modifier)}
        valueTestID={`${idPrefix}-kind`}
      />
      <ValueRow
        label={t('league.market.durationFactor')}
        value={joinWithDots(durationLabel(quote.duration_type), quote.duration_factor)}
        valueTestID={`${idPrefix}-duration`}
      />
      <ValueRow
        label={t('league.market.modeSurcharge')}
        value={joinWithDots(coinsLabel(quote.mode_surcharge), modeLabel(quote.team_mode))}
        valueTestID={`${idPrefix}-mode`}
      />
      {quote.freedom_factor == null ? null : (
        <ValueRow
          label={t('league.market.freedomCard')}
          value={quote.freedom_factor}
          valueTestID={`${idPrefix}-freedom`}
        />
      )}
    </ListCard>
  );
}

type SettlementProps = { title: string; lines: SettlementLine[]; idPrefix: string };

/**
 * Payers and receivers are drawn even with no lines, hence the "—" as empty text; extras get here
 * only when there is at least one. The index goes into the test id too, so the first payer of a
 * new transfer is market-new-payer-0.
 */
function Settlement({ title, lines, idPrefix }: SettlementProps) {
  return (
    <Section title={title}>
      <ListCard emptyText="—">
        {/* One wallet may have several lines, and their order never changes. */}
        {lines.map((line, index) => (
          <SettlementLineRow key={index} line={line} testID={`${idPrefix}-${index}`} />
        ))}
      </ListCard>
    </Section>
  );
}

/**
 * The test id sits on the title, so a test that reads it gets the owner and the amount but not the
 * line's own label beneath.
 */
function SettlementLineRow({ line, testID }: { line: SettlementLine; testID: string }) {
  const title = joinWithDots(line.owner_label, coinsLabel(line.amount));
  return <ListRow title={title} sub={line.label} titleTestID={testID} />;
}
