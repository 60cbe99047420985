export { PaymentMethodScreen as default } from '@/features/account/payment-card/PaymentMethodScreen';
