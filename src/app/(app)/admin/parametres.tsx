export { AdminParametersScreen as default } from '@/features/operations-admin/parameters/AdminParametersScreen';
