export { SessionGalleryScreen as default } from '@/features/coaching/session-detail/SessionGalleryScreen';
