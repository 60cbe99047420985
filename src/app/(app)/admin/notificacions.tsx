export { AdminNotificacionsScreen as default } from '@/features/operations-admin/broadcast/AdminNotificacionsScreen';
