export { LeagueGroupScreen as default } from '@/features/league/my-group/LeagueGroupScreen';
