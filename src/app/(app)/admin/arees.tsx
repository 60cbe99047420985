export { AdminActivityAreasScreen as default } from '@/features/activities-admin/areas/AdminActivityAreasScreen';
