export { ChangeGroupScreen as default } from '@/features/family-sessions/change-group/ChangeGroupScreen';
