export { AdminCoinsScreen as default } from '@/features/operations-admin/coins/AdminCoinsScreen';
