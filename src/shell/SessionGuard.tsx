import { usePathname } from 'expo-router';
import type { ReactNode } from 'react';

import { useAuthStore } from '@/store/auth.store';

import { Redirect } from './back/Redirect';
import { mateixaRuta } from './back/routePaths';
import { routes } from './routes';

/** Mounts its children only for a signed-in user, once the stored session has been read. */
export function SessionGuard({ children }: { children: ReactNode }) {
  const isHydrated = useAuthStore((state) => state.isHydrated);
  const hasUser = useAuthStore((state) => state.user !== null);

  if (!isHydrated) return null;
  return hasUser ? children : <VisitorRedirect />;
}

/** A link to "/club" lands among the signed-in routes, but visitors have a club page too. */
function VisitorRedirect() {
  const wantsClub = mateixaRuta(usePathname(), routes.public.club);
  return <Redirect href={wantsClub ? routes.public.club : routes.public.landing} />;
}
