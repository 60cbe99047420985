export { AdminPlayerCommentsScreen as default } from '@/features/people-admin/comments/AdminPlayerCommentsScreen';
