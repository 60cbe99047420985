export { PlayerActivityScreen as default } from '@/features/family-sessions/activity/PlayerActivityScreen';
