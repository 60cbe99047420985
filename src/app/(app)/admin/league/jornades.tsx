export { AdminLeagueRoundsScreen as default } from '@/features/league/calendar/AdminLeagueRoundsScreen';
