/*
 * Role checks as hooks over the auth store, all answered by `useCanAccess`.
 */
import type { TavmirRole } from '@/api-client';
import { useAuthStore } from '@/store/auth.store';

import { hasRole } from './roleRules';

/** Whether the signed-in user holds one of these roles. */
export function useCanAccess(allowed: TavmirRole | readonly TavmirRole[]): boolean {
  // The null test must come first: `hasRole` takes absent roles for a guardian's, so a signed-out
  // visitor would pass as one.
  return useAuthStore(({ user }) => user !== null && hasRole(user.tavmir_roles, allowed));
}

export function useIsGuardian(): boolean {
  return useCanAccess('guardian');
}

export function useIsCoach(): boolean {
  return useCanAccess('coach');
}

export function useIsAdmin(): boolean {
  return useCanAccess('admin');
}

/** @public */
export function useIsTableOfficial(): boolean {
  return useCanAccess('table_official');
}
