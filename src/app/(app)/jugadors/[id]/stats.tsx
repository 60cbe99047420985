export { StatsScreen as default } from '@/features/player-file/stats/StatsScreen';
