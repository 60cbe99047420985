export { RecoveryDetailScreen as default } from '@/features/family-sessions/make-up/RecoveryDetailScreen';
