export { CheckoutReturnScreen as default } from '@/features/enrolment/checkout/CheckoutReturnScreen';
