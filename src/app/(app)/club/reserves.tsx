export { ClubReservesScreen as default } from '@/features/club/bookings/ClubReservesScreen';
