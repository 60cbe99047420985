export { RootIndex as default } from '@/shell/root/RootIndex';
