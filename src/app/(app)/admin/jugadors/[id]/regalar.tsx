export { RegalarActivitatScreen as default } from '@/features/people-admin/gifts/RegalarActivitatScreen';
