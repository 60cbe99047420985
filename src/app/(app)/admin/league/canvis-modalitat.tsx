export { AdminModeChangesScreen as default } from '@/features/league/mode-changes/AdminModeChangesScreen';
