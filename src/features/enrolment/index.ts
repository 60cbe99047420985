export { checkoutReturnUrls, openCheckout } from './checkout/checkoutLinks';
export { watchOnReturn } from './checkout/paymentWatch';
export { ResultCard } from './checkout/ResultCard';
export { BlocDraft } from './league-options/BlocDraft';
export { AvisNivellNoEncaixa } from './level/AvisNivellNoEncaixa';
export {
  classifyEnrollBlock,
  comboCoversType,
  coveringOptions,
  priceLabel,
  sellablePrices,
  type CoveringOption,
  type EnrollBlock,
} from './prices/priceRules';
export { blocMesGran, LEAGUE_MODE_ORDER } from './league-options/capacityRules';
export { groupByRound, scoreText } from './public-league/matchRules';
