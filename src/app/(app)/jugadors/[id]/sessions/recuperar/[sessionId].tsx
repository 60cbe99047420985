export { NewRecoveryRequestScreen as default } from '@/features/family-sessions/make-up/NewRecoveryRequestScreen';
