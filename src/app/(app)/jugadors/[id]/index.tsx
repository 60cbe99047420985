export { PlayerProfileScreen as default } from '@/features/player-file/profile/PlayerProfileScreen';
