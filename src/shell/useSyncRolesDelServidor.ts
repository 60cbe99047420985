import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import { myRolesQuery } from '@/queries/accounts';
import { useAuthStore } from '@/store/auth.store';

import { isRole } from './roleRules';

const POLL_INTERVAL_MS = 60_000;

/** A role granted or withdrawn on the server takes effect without a new sign-in. */
export function useSyncRolesDelServidor(): void {
  const isAuthenticated = useAuthStore((state) => state.isAuthenticated);
  const { data, dataUpdatedAt } = useQuery({
    ...myRolesQuery(),
    enabled: isAuthenticated,
    staleTime: POLL_INTERVAL_MS,
    refetchInterval: POLL_INTERVAL_MS,
  });
  const roles = data?.tavmir_roles;

  // Every answer counts, even a repeated one: a token refresh may have replaced the user since.
  useEffect(() => {
    if (Array.isArray(roles)) useAuthStore.getState().syncRoles(roles.filter(isRole));
  }, [roles, dataUpdatedAt]);
}
