export { AdminLeagueGroupsScreen as default } from '@/features/league/groups/AdminLeagueGroupsScreen';
