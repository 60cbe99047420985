export { ChangePlanScreen as default } from '@/features/account/change-plan/ChangePlanScreen';
