export { AdminTableOfficialsScreen as default } from '@/features/league/table-officials/AdminTableOfficialsScreen';
