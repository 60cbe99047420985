export { AdminMarketWindowsScreen as default } from '@/features/league/market-windows/AdminMarketWindowsScreen';
