export { AdminParamsScreen as default } from '@/features/operations-admin/parameters/AdminParamsScreen';
