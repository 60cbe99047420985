export { AdminCoachRolesScreen as default } from '@/features/operations-admin/reference-tables/referenceScreens';
