export { PublicarScreen as default } from '@/features/coaching/bulk-comment/PublicarScreen';
