export { ActivityGalleryScreen as default } from '@/features/media/galleries/ActivityGalleryScreen';
