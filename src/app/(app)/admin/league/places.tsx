export { AdminLeaguePlacesScreen as default } from '@/features/league/places/AdminLeaguePlacesScreen';
