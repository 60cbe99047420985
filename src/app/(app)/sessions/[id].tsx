export { SessionDetailScreen as default } from '@/features/coaching/session-detail/SessionDetailScreen';
