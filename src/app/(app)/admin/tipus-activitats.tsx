export { AdminActivityTypesScreen as default } from '@/features/operations-admin/reference-tables/referenceScreens';
