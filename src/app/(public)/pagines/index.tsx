export { PublicPagesScreen as default } from '@/features/public-site/pages/PublicPagesScreen';
