export { AdminHolidaysScreen as default } from '@/features/operations-admin/holidays/AdminHolidaysScreen';
