export { PublicClubScreen as default } from '@/features/public-site/club/PublicClubScreen';
