export { PublicPageScreen as default } from '@/features/public-site/pages/PublicPageScreen';
