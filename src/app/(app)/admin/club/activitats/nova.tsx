export { NewClubActivityScreen as default } from '@/features/club/new-activity/NewClubActivityScreen';
