export { AdminRecoveriesScreen as default } from '@/features/operations-admin/make-up-review/AdminRecoveriesScreen';
