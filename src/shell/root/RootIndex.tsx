/*
 * Shows the splash until the auth store is hydrated, then redirects; deciding sooner could send a
 * signed-in user to the landing.
 */
import { useAuthStore } from '@/store/auth.store';

import { Redirect } from '../back/Redirect';
import { routes } from '../routes';
import { Splash } from './Splash';

export function RootIndex() {
  const isHydrated = useAuthStore((state) => state.isHydrated);
  const isAuthenticated = useAuthStore((state) => state.isAuthenticated);

  if (!isHydrated) return <Splash />;
  return <Redirect href={isAuthenticated ? routes.home : routes.public.landing} />;
}
