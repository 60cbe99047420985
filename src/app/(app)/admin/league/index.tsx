export { AdminLeagueTeamsScreen as default } from '@/features/league/teams/AdminLeagueTeamsScreen';
