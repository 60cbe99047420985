export { AdminConfigScreen as default } from '@/features/operations-admin/configuration/AdminConfigScreen';
