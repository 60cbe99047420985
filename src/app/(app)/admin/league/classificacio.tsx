export { AdminLeagueStandingsScreen as default } from '@/features/league/standings/AdminLeagueStandingsScreen';
