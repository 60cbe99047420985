import { Stack } from 'expo-router';

import { T } from '@/ui';

import { useReturnFromPrivacyPolicy } from '../register/privacyDetour';

const SCREEN_OPTIONS = { headerShown: false, contentStyle: { backgroundColor: T.bg } };

/** Unguarded: a signed-in user may open these screens too, to sign in as someone else. */
export function AuthLayout() {
  useReturnFromPrivacyPolicy();

  return <Stack screenOptions={SCREEN_OPTIONS} />;
}
