export { AuthLayout as default } from '@/features/sign-in/frame/AuthLayout';
