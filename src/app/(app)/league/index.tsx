export { LeagueScreen as default } from '@/features/league/home/LeagueScreen';
