export { GaleriaScreen as default } from '@/features/player-file/gallery/GaleriaScreen';
