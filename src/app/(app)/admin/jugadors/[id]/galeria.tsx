export { AdminPlayerGalleryScreen as default } from '@/features/media/galleries/AdminPlayerGalleryScreen';
