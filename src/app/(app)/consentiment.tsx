export { ConsentGateScreen as default } from '@/shell/consent/ConsentGateScreen';
