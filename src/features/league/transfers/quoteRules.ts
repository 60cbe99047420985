import {
  unwrapList,
  type SettlementLine,
  type TransferPreview,
  type TransferQuote,
} from '@/api-client';

export type QuoteBlock = {
  quote: TransferQuote;
  payers: SettlementLine[];
  receivers: SettlementLine[];
  /** The further movements of a freedom card, which are no part of the price. */
  extras: SettlementLine[];
};

export function readQuoteBlock(answer: TransferPreview | null | undefined): QuoteBlock | null {
  const { quote, settlement } = answer?.preview ?? answer ?? {};
  if (!quote) return null;
  return {
    quote,
    payers: unwrapList(settlement?.payers),
    receivers: unwrapList(settlement?.recipients ?? settlement?.receivers),
    extras: unwrapList(settlement?.extras),
  };
}

function totalOf(lines: readonly SettlementLine[]): number {
  return lines.reduce((sum, { amount }) => sum + amount, 0);
}

/** What is paid and what is received must each add up to the price. */
export function settlementCheck(
  finalCost: number,
  payers: readonly SettlementLine[],
  receivers: readonly SettlementLine[],
) {
  const payersTotal = totalOf(payers);
  const receiversTotal = totalOf(receivers);
  const ok = payersTotal === finalCost && receiversTotal === finalCost;
  return { payersTotal, receiversTotal, ok };
}
