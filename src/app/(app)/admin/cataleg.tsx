export { AdminCatalogScreen as default } from '@/features/activities-admin/catalog/AdminCatalogScreen';
