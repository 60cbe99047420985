export { CompteLayout as default } from '@/features/account/CompteLayout';
export { indexAnchor as unstable_settings } from '@/shell/StackLayout';
