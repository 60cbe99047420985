export { ValidacionsScreen as default } from '@/features/people-admin/validations/ValidacionsScreen';
