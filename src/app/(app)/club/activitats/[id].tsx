export { ClubActivityScreen as default } from '@/features/club/activity/ClubActivityScreen';
