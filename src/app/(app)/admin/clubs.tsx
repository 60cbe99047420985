export { AdminClubsScreen as default } from '@/features/operations-admin/clubs/AdminClubsScreen';
