export { AdminClubActivitiesScreen as default } from '@/features/club/admin-activities/AdminClubActivitiesScreen';
