export { AdminPlayersLayout as default } from '@/features/people-admin/players/AdminPlayersLayout';
export { indexAnchor as unstable_settings } from '@/shell/StackLayout';
