export { AgendaLayout as default } from '@/features/family-sessions/agenda/AgendaLayout';
export { indexAnchor as unstable_settings } from '@/shell/StackLayout';
