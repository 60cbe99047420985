export { LeagueLayout as default } from '@/features/league/LeagueLayout';
export { indexAnchor as unstable_settings } from '@/shell/StackLayout';
