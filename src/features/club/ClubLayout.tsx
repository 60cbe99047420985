/*
 * Shows the club's stack of screens behind a role guard that asks for `guardian`.
 */
import { RoleGuard } from '@/shell/RoleGuard';
import { StackLayout } from '@/shell/StackLayout';

export function ClubLayout() {
  return (
    <RoleGuard roles="guardian">
      <StackLayout />
    </RoleGuard>
  );
}
