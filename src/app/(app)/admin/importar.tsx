export { AdminImportScreen as default } from '@/features/people-admin/import/AdminImportScreen';
