export { AdminCategoriesScreen as default } from '@/features/operations-admin/reference-tables/referenceScreens';
