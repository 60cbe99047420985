export { AdminStaffScreen as default } from '@/features/people-admin/staff/AdminStaffScreen';
