export { AdminPlayerHubScreen as default } from '@/features/people-admin/hub/AdminPlayerHubScreen';
