export { AdminCoinReasonsScreen as default } from '@/features/operations-admin/coin-reasons/AdminCoinReasonsScreen';
