export { AdminRecoveryDetailScreen as default } from '@/features/operations-admin/make-up-review/AdminRecoveryDetailScreen';
