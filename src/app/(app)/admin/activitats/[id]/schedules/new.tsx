export { NewScheduleScreen as default } from '@/features/activities-admin/new-group/NewScheduleScreen';
