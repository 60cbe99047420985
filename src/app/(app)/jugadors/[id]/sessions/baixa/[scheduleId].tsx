export { UnenrollConfirmScreen as default } from '@/features/family-sessions/unenrolment/UnenrollConfirmScreen';
