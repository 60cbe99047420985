export { SubscriptionDetailScreen as default } from '@/features/account/subscription/SubscriptionDetailScreen';
