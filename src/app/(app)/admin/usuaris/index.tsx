export { AdminUsersScreen as default } from '@/features/people-admin/users/AdminUsersScreen';
