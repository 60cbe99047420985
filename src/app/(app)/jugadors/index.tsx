export { PlayersListScreen as default } from '@/features/player-file/list/PlayersListScreen';
