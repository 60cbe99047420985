import { Stack } from 'expo-router';

import { SessionGuard } from '@/shell/SessionGuard';
import { useSyncRolesDelServidor } from '@/shell/useSyncRolesDelServidor';

const SCREEN_OPTIONS = { headerShown: false, contentStyle: { backgroundColor: '#0B224D' } };

export function OnboardingLayout() {
  useSyncRolesDelServidor();

  return (
    <SessionGuard>
      <Stack screenOptions={SCREEN_OPTIONS} />
    </SessionGuard>
  );
}
