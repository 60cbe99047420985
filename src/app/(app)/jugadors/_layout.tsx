export { JugadorsLayout as default } from '@/features/player-file/JugadorsLayout';
export { indexAnchor as unstable_settings } from '@/shell/StackLayout';
