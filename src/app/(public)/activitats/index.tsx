export { PublicActivitiesScreen as default } from '@/features/public-site/catalog/PublicActivitiesScreen';
