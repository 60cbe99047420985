export { AdminJustificationTypesScreen as default } from '@/features/operations-admin/reference-tables/referenceScreens';
