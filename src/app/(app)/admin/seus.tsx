export { AdminLocationsScreen as default } from '@/features/operations-admin/reference-tables/referenceScreens';
