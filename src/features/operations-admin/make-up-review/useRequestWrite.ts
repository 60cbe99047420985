import { useQueryClient } from '@tanstack/react-query';

import { queryKeys } from '@/api-client';
import { invalidaRecuperacions } from '@/features/family-sessions';

/** What a decision and a proposal share: the request takes no other until its new status is shown. */
export function useRequestWrite(requestId: number) {
  const queryClient = useQueryClient();
  return {
    subject: 'make-up review',
    rowOf: () => requestId,
    invalidates: [queryKeys.admin.recoveryRequest(requestId)],
    onAccepted: () => invalidaRecuperacions(queryClient, requestId),
    // Somebody else may have decided first, or a candidate may have filled up.
    invalidatesOnFailure: [
      queryKeys.admin.recoveryRequest(requestId),
      queryKeys.admin.recoveryRequests(),
      queryKeys.admin.recoveryCandidates(requestId),
    ],
  };
}
