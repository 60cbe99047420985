export { PlayerDetailLayout as default } from '@/features/player-file/frame/PlayerDetailLayout';
