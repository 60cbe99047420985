/*
 * Wraps the onboarding stack in `SessionGuard`; the roles hook runs outside it, whatever the guard
 * renders.
 */
import { SessionGuard } from '@/shell/SessionGuard';
import { StackLayout } from '@/shell/StackLayout';
import { useSyncRolesDelServidor } from '@/shell/useSyncRolesDelServidor';

export function OnboardingLayout() {
  useSyncRolesDelServidor();

  return (
    <SessionGuard>
      <StackLayout />
    </SessionGuard>
  );
}
