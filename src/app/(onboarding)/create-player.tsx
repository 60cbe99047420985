export { CreatePlayerScreen as default } from '@/features/sign-in/onboarding/CreatePlayerScreen';
