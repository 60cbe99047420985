export { TaulaScreen as default } from '@/features/league/table-officials/TaulaScreen';
