export { AdminPlayersScreen as default } from '@/features/people-admin/players/AdminPlayersScreen';
