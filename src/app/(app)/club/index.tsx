export { ClubScreen as default } from '@/features/club/home/ClubScreen';
