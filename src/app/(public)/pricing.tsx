export { PricingScreen as default } from '@/features/public-site/landing/pageRedirects';
