export { CoachHomeScreen as default } from '@/features/coaching/session-lists/CoachHomeScreen';
