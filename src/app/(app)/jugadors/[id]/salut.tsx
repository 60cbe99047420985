export { HealthScreen as default } from '@/features/player-file/health/HealthScreen';
