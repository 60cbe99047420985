export { AdminDashboardScreen as default } from '@/features/operations-admin/dashboard/AdminDashboardScreen';
