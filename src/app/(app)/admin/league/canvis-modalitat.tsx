export { AdminModeChangeScreen as default } from '@/features/league/mode-changes/AdminModeChangeScreen';
