import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import { myRolesQuery } from '@/queries/accounts';
import { useAuthStore } from '@/store/auth.store';

import { isRole } from './roleRules';

const POLL_INTERVAL_MS = 60_000;

/** A changed name, and a role granted or withdrawn on the server, take effect without a new sign-in. */
export function useSyncRolesDelServidor(): void {
  const isAuthenticated = useAuthStore((state) => state.isAuthenticated);
  const { data, dataUpdatedAt } = useQuery({
    ...myRolesQuery(),
    enabled: isAuthenticated,
    staleTime: POLL_INTERVAL_MS,
    refetchInterval: POLL_INTERVAL_MS,
  });
  const { tavmir_roles: roles, first_name, last_name } = data ?? {};

  // Every answer counts, even a repeated one: a token refresh may have replaced the user since.
  useEffect(() => {
    const { syncRoles, syncNames } = useAuthStore.getState();
    if (Array.isArray(roles)) syncRoles(roles.filter(isRole));
    if (first_name && last_name) syncNames({ first_name, last_name });
  }, [roles, first_name, last_name, dataUpdatedAt]);
}
