export { PublicLayout as default, unstable_settings } from '@/features/public-site/PublicLayout';
