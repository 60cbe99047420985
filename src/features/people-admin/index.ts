export { WalletBalanceCard } from './coins/WalletBalanceCard';
export { WalletPage } from './coins/WalletPage';
