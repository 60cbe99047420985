export { WalletBalanceCard } from './coins/WalletBalanceCard';
export { useWalletPages } from './coins/useWalletPages';
export { WalletPage } from './coins/WalletPage';
