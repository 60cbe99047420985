export { AdminBibliotecaScreen as default } from '@/features/media/galleries/AdminBibliotecaScreen';
