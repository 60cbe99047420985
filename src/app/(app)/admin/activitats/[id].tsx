export { AdminActivityDetailScreen as default } from '@/features/activities-admin/activities/AdminActivityDetailScreen';
