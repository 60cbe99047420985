export { TimelineScreen as default } from '@/features/player-file/timeline/TimelineScreen';
