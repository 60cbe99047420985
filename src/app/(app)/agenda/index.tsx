export { AgendaScreen as default } from '@/features/family-sessions/agenda/AgendaScreen';
