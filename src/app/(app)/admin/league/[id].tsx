export { AdminLeagueTeamScreen as default } from '@/features/league/team/AdminLeagueTeamScreen';
