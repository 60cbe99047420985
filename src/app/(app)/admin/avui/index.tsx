export { AdminTodayScreen as default } from '@/features/operations-admin/today/AdminTodayScreen';
