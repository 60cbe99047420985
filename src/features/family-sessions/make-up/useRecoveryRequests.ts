import { useQuery } from '@tanstack/react-query';

import type { RecoveryRequest } from '@/api-client';
import { isFirstLoad } from '@/lib/loadState';
import { recoveryRequestsQuery } from '@/queries/recoveries';

const NO_REQUESTS: RecoveryRequest[] = [];

/** The family's make-up requests: undefined until they have loaded, and none when they cannot be. */
export function useRecoveryRequests(enabled = true): readonly RecoveryRequest[] | undefined {
  const requests = useQuery({ ...recoveryRequestsQuery(), enabled });
  return isFirstLoad(requests) ? undefined : (requests.data ?? NO_REQUESTS);
}
