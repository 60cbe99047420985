export { AdminEvaluationItemsScreen as default } from '@/features/coaching/evaluation-items/AdminEvaluationItemsScreen';
