export { PublicCalendarScreen as default } from '@/features/public-site/calendar/PublicCalendarScreen';
