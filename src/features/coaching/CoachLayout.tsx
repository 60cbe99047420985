/*
 * Puts the screen stack behind a guard for admins and coaches.
 */
import { RoleGuard } from '@/shell/RoleGuard';
import { StackLayout } from '@/shell/StackLayout';

export function CoachLayout() {
  return (
    <RoleGuard roles={['admin', 'coach']}>
      <StackLayout />
    </RoleGuard>
  );
}
