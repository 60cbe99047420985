export { AdminPlayerEvaluationsScreen as default } from '@/features/coaching/evaluation-list/AdminPlayerEvaluationsScreen';
