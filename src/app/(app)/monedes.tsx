export { CoinHistoryScreen as default } from '@/features/account/coins/CoinHistoryScreen';
