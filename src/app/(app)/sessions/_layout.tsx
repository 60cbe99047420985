export { SessionsLayout as default } from '@/features/coaching/SessionsLayout';
export { indexAnchor as unstable_settings } from '@/shell/StackLayout';
