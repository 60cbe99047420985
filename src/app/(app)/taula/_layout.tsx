export { TaulaLayout as default } from '@/features/league/table-officials/TaulaLayout';
export { indexAnchor as unstable_settings } from '@/shell/StackLayout';
