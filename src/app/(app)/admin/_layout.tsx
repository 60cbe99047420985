export { AdminLayout as default } from '@/shell/AdminLayout';
export { indexAnchor as unstable_settings } from '@/shell/StackLayout';
