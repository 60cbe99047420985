import type { ReactNode } from 'react';

import type { TavmirRole } from '@/api-client';

import { Redirect } from './back/Redirect';
import { useCanAccess } from './roles';
import { routes } from './routes';

type Props = { roles: TavmirRole | readonly TavmirRole[]; children: ReactNode };

/** Sends everyone else home. `Redirect` acts only while focused, so other tabs are left alone. */
export function RoleGuard({ roles, children }: Props) {
  return useCanAccess(roles) ? children : <Redirect href={routes.home} />;
}
