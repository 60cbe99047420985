export { AboutScreen as default } from '@/features/public-site/landing/pageRedirects';
