export { AdminMarketWindowScreen as default } from '@/features/league/market-windows/AdminMarketWindowScreen';
