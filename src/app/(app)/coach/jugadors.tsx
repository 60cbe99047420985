export { CoachPlayersScreen as default } from '@/features/coaching/players/CoachPlayersScreen';
