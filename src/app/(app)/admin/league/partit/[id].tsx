export { AdminLeagueMatchResultScreen as default } from '@/features/league/result/AdminLeagueMatchResultScreen';
