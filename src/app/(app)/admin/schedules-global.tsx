export { AdminSchedulesGlobalScreen as default } from '@/features/activities-admin/all-groups/AdminSchedulesGlobalScreen';
