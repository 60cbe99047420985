export { CoinBalance, CoinWallet } from './coins/CoinWallet';
export {
  paymentDate,
  purchaseDetails,
  refundedAmount,
  type PaymentDetail,
} from './payments/paymentRules';
