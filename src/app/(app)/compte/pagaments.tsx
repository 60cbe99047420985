export { MyPaymentsScreen as default } from '@/features/account/payments/MyPaymentsScreen';
