export { CoachSessionDetailScreen as default } from '@/features/coaching/session-detail/CoachSessionDetailScreen';
