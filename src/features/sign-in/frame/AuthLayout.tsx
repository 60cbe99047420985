import { Stack } from 'expo-router';

import { T } from '@/ui';

const SCREEN_OPTIONS = { headerShown: false, contentStyle: { backgroundColor: T.bg } };

/** Unguarded: a signed-in user may open these screens too, to sign in as someone else. */
export function AuthLayout() {
  return <Stack screenOptions={SCREEN_OPTIONS} />;
}
