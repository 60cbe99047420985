export { ScheduleDetailScreen as default } from '@/features/activities-admin/group-detail/ScheduleDetailScreen';
