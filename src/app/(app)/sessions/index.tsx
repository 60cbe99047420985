export { SessionsListScreen as default } from '@/features/coaching/session-lists/SessionsListScreen';
