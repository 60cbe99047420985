export { AdminAttendanceScreen as default } from '@/features/operations-admin/attendance-metrics/AdminAttendanceScreen';
