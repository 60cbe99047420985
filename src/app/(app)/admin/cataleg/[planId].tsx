export { AdminPlanDetailScreen as default } from '@/features/activities-admin/plan/AdminPlanDetailScreen';
