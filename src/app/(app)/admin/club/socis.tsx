export { AdminClubMembersScreen as default } from '@/features/club/members/AdminClubMembersScreen';
