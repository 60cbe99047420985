export { PublicLeagueScreen as default } from '@/features/enrolment/public-league/PublicLeagueScreen';
