export { ContingutsPublicsScreen as default } from '@/features/public-site/feed/ContingutsPublicsScreen';
