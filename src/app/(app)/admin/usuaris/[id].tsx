export { AdminUserDetailScreen as default } from '@/features/people-admin/users/AdminUserDetailScreen';
