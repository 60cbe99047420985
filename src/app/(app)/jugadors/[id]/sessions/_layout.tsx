export { PlayerSessionsLayout as default } from '@/features/family-sessions/activity/PlayerSessionsLayout';
export { indexAnchor as unstable_settings } from '@/shell/StackLayout';
