export { AdminPlayerEditScreen as default } from '@/features/people-admin/profile/AdminPlayerEditScreen';
