export { LeagueProposalsScreen as default } from '@/features/league/proposals/LeagueProposalsScreen';
