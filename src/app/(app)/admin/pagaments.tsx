export { AdminPaymentsScreen as default } from '@/features/operations-admin/payments/AdminPaymentsScreen';
