export { AdminActivitiesScreen as default } from '@/features/activities-admin/activities/AdminActivitiesScreen';
