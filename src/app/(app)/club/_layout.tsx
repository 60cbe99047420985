export { ClubLayout as default } from '@/features/club/ClubLayout';
export { indexAnchor as unstable_settings } from '@/shell/StackLayout';
