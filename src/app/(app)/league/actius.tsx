export { LeagueActivesScreen as default } from '@/features/league/candidacies/LeagueActivesScreen';
