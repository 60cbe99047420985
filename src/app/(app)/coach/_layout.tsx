export { CoachLayout as default } from '@/features/coaching/CoachLayout';
export { indexAnchor as unstable_settings } from '@/shell/StackLayout';
