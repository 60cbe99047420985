export { LandingScreen as default } from '@/features/public-site/landing/LandingScreen';
