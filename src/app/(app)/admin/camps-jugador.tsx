export { AdminCampsJugadorScreen as default } from '@/features/people-admin/player-fields/AdminCampsJugadorScreen';
