export { BibliotecaScreen as default } from '@/features/media/feed/BibliotecaScreen';
