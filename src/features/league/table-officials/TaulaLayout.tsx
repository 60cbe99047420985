/*
 * Lets only table officials and administrators reach the screens of this stack.
 */
import { RoleGuard } from '@/shell/RoleGuard';
import { StackLayout } from '@/shell/StackLayout';

export function TaulaLayout() {
  return (
    <RoleGuard roles={['table_official', 'admin']}>
      <StackLayout />
    </RoleGuard>
  );
}
