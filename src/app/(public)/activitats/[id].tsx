export { PublicActivityDetailScreen as default } from '@/features/public-site/activity/PublicActivityDetailScreen';
